using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;

namespace Game.Social;

/// <summary>Tells the player over the result what a new best has changed: whom of their friends they have passed, and how far up they are in the world.</summary>
public static class NextRankNote
{
    /// <summary>The stars and the score have had their moment by then, and the server knows of the result.</summary>
    public const float AfterResult = 5;

    private const int Top = 200, Thousand = 1000;

    internal static void Tell(SongRun run)
    {
        if (run is not { HasStarted: true, IsBest: true, Song: { } song }) return;
        var rankings = LevelRankingService.Instance;
        if (rankings.GetYouBeatPlayerBySong(song.GetCorrectSongId()) is { } passed)
            Async.Call(() => Toast.Show(Words.Of("Friends.Passed", passed.player_name), "users"), AfterResult);
        if (!PlayerSignIn.IsMet) return;
        var before = rankings.globalLeaderboardWithMultiplier?.index_me ?? 0;
        Async.Call(() => TellPlace(song, before), AfterResult);
    }

    private static void TellPlace(ConfigSongDataItem song, int before) =>
        LevelRankingService.Instance.GetSongRanking(song, LevelRankingService.BestOf(song), onlyOwnMultiplier: false, isForced: true, answer =>
        {
            if (answer is not { index_me: > 0 and var place } || before > 0 && place >= before) return;
            Toast.Show(place <= Thousand ? Words.Of("Rank.Reached", place)
                : Words.Of("Rank.Beat", GlobalService.Instance.InterpolateRankToString(place).Replace("TOP ", "")), place <= Top ? "trophy" : "chart");
        });
}

using Game.Gameplay.Engine;
using Game.Kit;

namespace Game.Social;

/// <summary>Tells the player over the result whom of their friends they have just passed in the song.</summary>
public static class PassedFriendNote
{
    /// <summary>The stars and the score have had their moment by then.</summary>
    private const float AfterResult = 5;

    internal static void Tell(SongRun run)
    {
        if (run is not { HasStarted: true, IsBest: true, Song: { } song }) return;
        if (LevelRankingService.Instance.GetYouBeatPlayerBySong(song.GetCorrectSongId()) is { } passed)
            Async.Call(() => Toast.Show(Words.Of("Friends.Passed", passed.player_name), "trophy"), AfterResult);
    }
}

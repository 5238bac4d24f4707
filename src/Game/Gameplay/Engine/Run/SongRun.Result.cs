using Game.Profile;
using Stage.Frame;
using Stage.Storage;

namespace Game.Gameplay.Engine;

// What the run leaves in the profile. It is written as soon as it is certain, whatever comes next.
public sealed partial class SongRun
{
    private const int MostStars = 3;

    private bool isKept;

    /// <summary>Better in something than all runs of the song before.</summary>
    public bool IsBest { get; private set; }

    /// <summary>It ended the player's first lesson.</summary>
    public bool IsFirst { get; private set; }

    /// <summary>Writes the result, once: after the last tile, while the song may ring on for seconds, or when the run ends before.</summary>
    internal void KeepResult()
    {
        if (isKept) return;
        var player = PlayerDataService.Instance;
        // The lesson that is taken again from the settings counts for nothing, and a battle is worth its place, not the song's stars.
        if (Song is not { } song || !HasStarted || player.forceTutorial || Mode == GAME_PLAY_MODE.ONLINE) return;
        isKept = true;
        Fault.Raise(Keeping, this);
        var (star, crown) = (Math.Min(Stars, MostStars), Math.Max(Stars - MostStars, 0));
        // Whoever only looked in has yet to learn the game.
        IsFirst = !player.isTutorialDone && Stars > 0;
        if (IsFirst) player.isTutorialDone = true;
        var profile = player.GetPlayerData();
        var record = player.GetSongData(song);
        // Experience counts what is new, so it comes before the record.
        profile.AwardXP(song.GetCorrectSongId(), star, crown);
        IsBest = profile.UpdateSongDataScore(song.id, crown, star, Score, record?.IsAdReward() ?? false, song.troveID);
        if (IsBest)
        {
            GlobalService.Instance.UpdateBestScore(song.id, song.troveID, Score);
            GlobalService.Instance.SyncLocalData();
        }
        player.ForceSave(false);
        // That the lesson is done stands there.
        Preferences.FlushAside();
    }
}

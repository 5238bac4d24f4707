using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Pointers;
using Stage.Storage;

namespace Game.Gameplay.Scene;

// A tap starts the song.
public partial class TileStart
{
    private const string WordHuntKey = "WordHunt_SongStartCount";

    public virtual void PointerClick(in Pointer pointer)
    {
        if (bIsTileForPreviewUnlock)
        {
            OnTapUnlockTheme?.Invoke();
            return;
        }
        var engine = GamePlayCore.Instance;
        if (!CheckConditionToStart() || !engine.StartGame()) return;
        LogFirstSteps();
        LogFirstStart();
        LogEventSongPlayed(isNormal: true);
        CountForWordHunt();
        TileBase.Haptic();
        FPSTracker.Instance.EnableTracker(FPSTracker.GAMECONTEXT_ACTION_PHASE);
    }

    /// <summary>Not while a lesson wants the checkpoint's tile to be tapped first.</summary>
    public bool CheckConditionToStart() => !GlobalService.Instance.isSkipCheckPointOnboarding;

    /// <param name="isNormal">From the beginning, not from a checkpoint.</param>
    public void LogEventSongPlayed(bool isNormal)
    {
        AnalyticsHelper.Instance.LogSongTapStart(GlobalService.Instance.CurrentSongPlay, "normal");
        if (isNormal) GamePlayCore.Instance.session?.Start("song_start_first");
    }

    private static void LogFirstSteps()
    {
        if (PlayerDataService.Instance.isTutorialDone) return;
        var events = AnalyticsHelper.Instance;
        var hasPhases = ConfigManager.Instance.configsFrb?.TutorialFlow is { phases: true };
        if (GlobalService.Instance.IsNewUser())
        {
            events.LogNormalAnalytic("FN Tutorial_tap_successfully");
            if (!hasPhases)
            {
                events.LogNormalAnalytic("FN Song Start Tutorial", "From", "Origin");
                events.LogNormalAnalytic("FN Song Start All", "From", "Tutorial");
            }
        }
        if (hasPhases) events.LogNormalAnalytic("phases_start");
    }

    private static void LogFirstStart()
    {
        if (GlobalService.Instance.CurrentSongPlay is not { } song || PlayerDataService.Instance.IsTapStarted(song.id)) return;
        PlayerDataService.Instance.SetTapStarted(song.id);
        AnalyticsHelper.Instance.LogSongTapStartUnique(song, "normal");
    }

    private static void CountForWordHunt()
    {
        var next = GlobalService.Instance;
        if (next.playmode == GAME_PLAY_MODE.NORMAL && ABTestManager.Instance.ABTestWordHunt.enabled && next.GetSongStartTotal(false) > 2)
            Preferences.CountUp(WordHuntKey);
    }
}

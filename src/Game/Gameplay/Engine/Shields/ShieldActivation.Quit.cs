using Game.Profile;
using Stage.Storage;

namespace Game.Gameplay.Engine;

// The question whether to leave the song.
public sealed partial class ShieldActivation
{
    private const string ForcedTutorialKey = "PREF_FORCE_TUTORIAL_STATE";

    public bool tapQuit => core.run.State == RunState.AskedToQuit;
    public bool isQuitGame;

    public void QuitGameplay()
    {
        if (GlobalService.Instance.isSkipCheckPointOnboarding || !core.AskToQuit()) return;
        GlobalService.Instance.CurrentSessionSongPlay?.Pause("app_pause_popup");
        core.gamePlaySceneController?.AskToQuit(Leave, GoOn);
    }

    private void Leave()
    {
        isQuitGame = true;
        core.QuitGame();
        if (!PlayerDataService.Instance.forceTutorial) return;
        core.run.Reach(RunMoment.LessonLeft);
        Preferences.SetInt(ForcedTutorialKey, 0);
        Preferences.Flush();
    }

    /// <summary>However the question was closed, only once.</summary>
    private void GoOn()
    {
        if (isQuitGame || !tapQuit) return;
        core.StayInGame();
        GlobalService.Instance.CurrentSessionSongPlay?.Resume("app_resume_popup");
    }
}

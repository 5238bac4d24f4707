using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Device;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>Leads from a welcome into the first song of the list, once.</summary>
/// <param name="from">Names the welcome in the reports.</param>
internal sealed class FirstSongStart(string from)
{
    private bool canPlay = true;

    public static ConfigSongDataItem? Song => ConfigManager.Instance.configSongData?.GetAllSongInRecord().FirstOrDefault();

    public void PlaySong(Action start)
    {
        if (!canPlay) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("FN Tutorial Play Click", "from", from);
        canPlay = false;
        if (Permissions.IsGranted("storage"))
        {
            start();
            return;
        }
        AnalyticsHelper.Instance.LogNormalAnalytic("FN Permission Start", "from", from);
        Permissions.Request("storage", _ => start());
    }

    public void Open(ConfigSongDataItem song, string theme)
    {
        AnalyticsHelper.Instance.LogOnBoarding("Play Song");
        Preferences.SetInt(PreferenceKeys.Onboarding, 1);
        Preferences.FlushAside();
        GlobalService.Instance.SetSongToPlay(song, theme, GAME_PLAY_MODE.NORMAL, "", "");
        SceneManager.Instance.OpenScene(Scenes.GamePlay);
    }

    public void Report(string eventName) => AnalyticsHelper.Instance.LogNormalAnalytic(eventName, "from", from);
}

using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Music;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Device;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Ui.Menu;

/// <summary>The settings: each row is bound to one operation here. They take effect at once and are kept.</summary>
public sealed partial class SettingSceneMerge : Component
{
    private const string MusicKey = "soundbackground", ReplayKey = "PREF_FORCE_TUTORIAL_STATE", ReplaySource = "tutorial_setting";

    private SceneLocationForAnalytics lastScreen;
    private bool enableSound;

    private static string? FanPage => ConfigManager.Instance.configsFrb?.FAN_PAGE_URL;

    /// <summary>The others are promised without a page to go to.</summary>
    private static bool HasMoreGames => ConfigManager.Instance.configsFrb?.crossPromotionStore.Exists(static row => Browser.IsWebAddress(row.Split('#').ElementAtOrDefault(2))) == true;

    private static bool HasFanPage => Browser.IsWebAddress(FanPage);

    /// <summary>The kind of touch feedback that the configuration offers.</summary>
    private static HapticType OfferedHaptic => ConfigManager.Instance.configsFrb?.defaultConfig?.hapticTileType ?? HapticType.None;

    public void OnSoundChange()
    {
        enableSound = !enableSound;
        KeepSound();
        MenuMusic.Instance.MuteBGSound(!enableSound);
        SetSoundOnOff();
        Report("music_setting_click", "sound", enableSound ? "on" : "off");
    }

    public void OnHapticChange()
    {
        var hub = GlobalService.Instance;
        hub.UserHapticSetting = hub.UserHapticSetting == HapticType.None ? OfferedHaptic : HapticType.None;
        CheckEnableHaptic();
        var isOn = hub.UserHapticSetting != HapticType.None;
        if (isOn) TileBase.Haptic();
        Report("haptic_setting_click", "haptic", isOn ? "on" : "off");
    }

    public void OnChooseLanuageClicked()
    {
        SceneManager.Instance.OpenPopup(Scenes.ChooseLanguagePopUp);
        Report("language_setting_show");
    }

    public void OnFeedbackButtonClicked()
    {
        AskFor("58", "59", "62", "UserFeedback");
        Report("feedback_click");
    }

    public void OnRequestButtonClicked() => AskFor("pu_requestsong_title", "pu_requestsong_subject", "pu_requestsong_btn", "SongRequest");

    public void OnClickMoreGames()
    {
        SceneManager.Instance.OpenPopup(Scenes.CrossPromotionPopup);
        Report("cross_promotion_show");
    }

    public void LikeFanpage()
    {
        Browser.Open(FanPage);
        Report("fb_like_click");
    }

    public void OnClickThankPopUp() => SceneManager.Instance.OpenPopup(Scenes.ThanksPopUp);

    public void OnClickSpeicalThankPopup()
    {
        SceneManager.Instance.OpenPopup(Scenes.SpecialThankPopup);
        Report("special_thanks_popup_show");
    }

    public void OnAboutZelmorin()
    {
        var about = new MessageBoxDataModel { title = Localization.Get("1043"), message = Localization.Get("1042"), messageYes = Localization.Get("254") };
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopup, about);
        Report("about_zel_popup_show");
    }

    /// <summary>Plays the first song again as a new player meets it.</summary>
    public void OnTutorialClicked()
    {
        var config = ConfigManager.Instance;
        Report("tutorial_setting_click");
        if (config.configSongData is not { isEmpty: false } catalogue)
        {
            LogV2.LogError("this first song not exist in tutorial data");
            return;
        }
        var lessons = config.configsFrb?.TutorialFlow is { newSong1m: true } ? config.configTutorialSongData : catalogue;
        var song = lessons?.GetSongDataItemById(catalogue.GetFirstSong().id) ?? catalogue.GetFirstSong();
        PlayerDataService.Instance.SetTutorialState(true);
        var hub = GlobalService.Instance;
        hub.CurrentSongPlayType = ReplaySource;
        hub.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, ReplaySource, "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
        MessageBus.Annouce(MessageBusType.UserProfileClose);
        Preferences.SetInt(ReplayKey, 1);
    }

    protected override void Enabled()
    {
        lastScreen = SceneManager.Instance.sceneLocation;
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.setting;
        this.Hear(MessageBusType.LanguageChanged, OnChanged);
        this.Hear(MessageBusType.LocalSongDataChanged, OnChanged);
        LaneKeysView.Changed += Refresh;
        enableSound = Preferences.GetInt(MusicKey, 1) != 0;
        Refresh();
        CheckEnableHaptic();
    }

    protected override void Disabled()
    {
        SceneManager.Instance.sceneLocation = lastScreen;
        LaneKeysView.Changed -= Refresh;
        KeepSound();
    }

    private static void AskFor(string title, string subtitle, string button, string type) => SceneManager.Instance.OpenPopup(Scenes.FeedbackPopup, new FeedbackDataModel
    {
        title = Loud(title),
        subtitle = Localization.Get(subtitle),
        buttonLabel = Loud(button),
        type = type,
    });

    private static string Loud(string key) => $"<b>{Localization.Get(key).ToUpperInvariant()}</b>";

    private static void Report(string name, string? key = null, string? value = null) =>
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(name, key == null ? null : new Dictionary<string, object?> { [key] = value });

    private void OnChanged(Message message) => Refresh();

    private void KeepSound()
    {
        Preferences.SetInt(MusicKey, enableSound ? 1 : 0);
        Preferences.FlushAside();
    }

    /// <summary>Where the device or the configuration has no touch feedback, there is nothing to switch.</summary>
    private void CheckEnableHaptic()
    {
        hapticBtn.Node.IsOn = Haptics.IsSupported && OfferedHaptic != HapticType.None;
        hapticBtn.Show("Settings.Haptics", "lightning").Switch(GlobalService.Instance.UserHapticSetting != HapticType.None, _ => OnHapticChange());
    }
}

using Game.App;
using Game.Charts.OwnMusic;
using Game.Gameplay.Scene;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Menu;

public sealed partial class SettingSceneMerge
{
    private readonly List<Row> forGrownUps = [];
    private Row music = null!, ownMusic = null!, hapticBtn = null!, keys = null!, language = null!;

    /// <summary>Raised after the rows on how the game plays; features add theirs there.</summary>
    public static event Action<Box>? PlayRowsLaid;

    /// <summary>Places the settings on a page. What leads nowhere in this build has no row.</summary>
    internal void Lay(Page page)
    {
        var list = page.Content;
        list.AddPart<Section>().Show("Settings.Sound");
        music = list.AddPart<Row>("Music");
        AddRow("Timing", "headphones", "Sync.Title", "Settings.Timing.Help", Scenes.SyncMusicPopup, static () => SceneManager.Instance.OpenPopup(Scenes.SyncMusicPopup));

        list.AddPart<Section>().Show("Settings.Play");
        keys = list.AddPart<Row>("LaneKeys").OnClick(static () => SV_Root.Instance.LoadPopup(LaneKeysView.Name));
        hapticBtn = list.AddPart<Row>("Haptics");
        ownMusic = list.AddPart<Row>("OwnMusic").OnClick(static () => SV_Root.Instance.LoadPopup(OwnMusicPage.Name));
        list.AddPart<Row>("Tutorial").Show("Settings.Tutorial", "retry", second: "Settings.Tutorial.Help").OnClick(OnTutorialClicked);
        PlayRowsLaid?.Invoke(list);

        list.AddPart<Section>().Show("Settings.Game");
        language = list.AddPart<Row>("Language").OnClick(OnChooseLanuageClicked);
        forGrownUps.AddRange(AddRow("Feedback", "edit", "58", default, Scenes.FeedbackPopup, OnFeedbackButtonClicked));
        forGrownUps.AddRange(AddRow("Request", "music", "pu_requestsong_title", default, Scenes.FeedbackPopup, OnRequestButtonClicked));
        if (HasMoreGames) forGrownUps.AddRange(AddRow("MoreGames", "gift", "Settings.MoreGames", default, Scenes.CrossPromotionPopup, OnClickMoreGames));
        if (HasFanPage) forGrownUps.Add(list.AddPart<Row>("FanPage").Show("Settings.FanPage", "heart").OnClick(LikeFanpage));
        AddRow("Thanks", "heart", "Settings.Thanks", default, Scenes.ThanksPopUp, OnClickThankPopUp);
        AddRow("SpecialThanks", "star", "Settings.SpecialThanks", default, Scenes.SpecialThankPopup, OnClickSpeicalThankPopup);
        AddRow("About", "info", "1043", default, Scenes.MessageBoxPopup, OnAboutZelmorin);
        if (ABTestManager.DeveloperFeatures) LayEarlierMenus(list);
        var version = list.AddBox("Version");
        version.Height = 56;
        version.AddLine("", TypeScale.Small.Centred(), Palette.QuietText).Node.Add<VersionLabel>();

        Row[] AddRow(string name, string icon, Words text, Words help, Scenes leadsTo, Action open) =>
            InfoPrefabs.Exists(leadsTo) ? [list.AddPart<Row>(name).Show(text, icon, second: help).OnClick(open)] : [];
    }

    private static void LayEarlierMenus(Box list)
    {
        list.AddPart<Section>().Show("Menu.Older");
        list.AddPart<Row>("Tabbed").Show(Words.Plain(nameof(Scenes.MergeSceneUI_1)), "menu").OnClick(static () => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_1, MergeSceneType.SONGLIST));
        list.AddPart<Row>("Oldest").Show(Words.Plain(MergeSceneUI.Name), "menu").OnClick(MergeSceneUI.Open);
    }

    private void Refresh()
    {
        SetSoundOnOff();
        keys.Show("Settings.Keys", "tile", Words.Plain(string.Join("  ", LaneKeys.Chosen.Select(LaneKeys.NameOf))));
        language.Show("Settings.Language", "globe", ChooseLanguageItemView.NameOf(Localization.Language));
        var isKid = ABTestManager.Instance.IsInKidMode;
        foreach (var row in forGrownUps) row.Node.IsOn = !isKid;
        ownMusic.Node.IsOn = LocalSong.LocalSongPackData != null && !isKid;
        ownMusic.Show("OwnMusic.Title", "folder");
    }

    private void SetSoundOnOff() => music.Show("Settings.Music", enableSound ? "sound" : "mute").Switch(enableSound, _ => OnSoundChange());
}

/*
 * Builds a column of rows for the second tab and brings it up to date at each enabling. A tap
 * opens a side screen through Menu, opens a popup, shows a rewarded video or announces a message
 * for others to act on. Enabled reloads the profile and the inbox and decides whether the song
 * ranking and the daily reward are shown.
 */
using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>The second tab of the older menus: who plays, whom they play with, and everything that is neither a song nor a battle.</summary>
public sealed class MergeScene_Aug2_Op_3_4 : Component
{
    private ProfilerControl_Aug2 profile = null!;
    private InboxController inbox = null!;
    private Row daily = null!, songRank = null!;

    /// <summary>
    /// Null when the current menu is not an OlderMenu; the rows that open side screens then do
    /// nothing.
    /// </summary>
    private static OlderMenu? Menu => TabbedMenu.Current as OlderMenu;

    private static ConfigSongDataItem? LastSong => GlobalService.Instance.CurrentSongPlay;

    public static void Build(Page page) => page.Node.Add<MergeScene_Aug2_Op_3_4>(tab =>
    {
        var list = page.Content;
        tab.profile = list.AddPart<ProfilerControl_Aug2>("Profile");
        Add("Leaderboard", "trophy", "Rank.Title", static () => MessageBus.Annouce(MessageBusType.MenuBtnLeaderBoardClick));
        // The song is read at the tap, not when the row is built, so the ranking is that of the
        // song current by then.
        tab.songRank = Add("SongRank", "star", "Menu.SongRank", static () => MessageBus.Annouce(MessageBusType.LevelRankingClick, LastSong));
        // The inbox controller sits on the row's own node, and Enabled refreshes it through this
        // field.
        tab.inbox = Add("Challenges", "swords", "Challenge.Title", static () => Menu?.OpenSide(MergeSceneType.CHALLENGE)).Node.Add<InboxController>();
        tab.daily = Add("Daily", "gift", "Daily.Title", static () => SceneManager.Instance.OpenPopup(Scenes.DailyRewardPopUp, false));
        Add("DailyQuest", "check", "DailyQuest.Title", OpenDailyQuest);
        Add("Diamonds", "items/diamond", "Kit.Free", static () => AdHelper.Instance.ShowRewardedVideoAds(TypeReward.Ruby, "Social tab", "DiamondSocial"));
        Add("Settings", "settings", "Settings.Title", static () => Menu?.OpenSide(MergeSceneType.SETTING));

        Row Add(string name, string icon, Words words, Action open) => list.AddPart<Row>(name).Show(words, icon).OnClick(open);
    });

    public static void OpenDailyQuest()
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("dailyquest_icon_click", "", "");
        SceneManager.Instance.OpenPopup(Scenes.DailyAchivement);
    }

    protected override void Enabled()
    {
        profile.LoadInfo();
        inbox.Refresh();
        // Hidden without a song, since its message carries one.
        songRank.Node.IsOn = LastSong != null;
        daily.Node.IsOn = ConfigManager.Instance.configsFrb is { isActiveDailyBonus: true };
    }
}

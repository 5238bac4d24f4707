/*
 * Ties the battle menu together: it answers clicks, follows the panel's showing and hiding, and
 * connects the season's handlers to the message bus. Created subscribes and Destroyed
 * unsubscribes, while each visit runs from OnPanelShown to Leave. OnPanelShown draws the prizes,
 * asks for the season and starts the guidance, in that order. The flag isShown marks a visit, so
 * that late answers and callbacks can be ignored, and lockClick blocks the main buttons while the
 * guidance speaks.
 */
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Social;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Online;

/// <summary>The way into battles: a quick match, a room of one's own, and the season that the battles count for.</summary>
/// <remarks>What it shows of the season is in ModeMenuController.Season.cs, its best players in .Board.cs, and what it explains at the first visit in .Guidance.cs.</remarks>
public sealed partial class ModeMenuController : Component, IPanel, INavigable
{
    private const string LEADERBOARD_CLICK = "battleranking_btn_click", CustomMatchPath = "CUSTOM_MATCH";

    /// <summary>The player has left the battles' panel.</summary>
    public static event Action<bool> OnActiveOnlineMode = static _ => { };

    /// <summary>The guidance has the player's attention.</summary>
    private bool lockClick;

    /// <summary>
    /// True from OnPanelShown until Leave. The season and guidance code check it before they ask
    /// for more or open anything.
    /// </summary>
    private bool isShown;

    private static AbTestNextEvolution Options => ABTestManager.Instance.ABTestNextEvolution;

    public void QuickMatch()
    {
        if (lockClick) return;
        OnlineAnalyticHelper.LogEventOnlineWithType(OnlineAnalyticHelper.ONLINEMODE_TYPEMODE_CLICK, false);
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.login_qm);
        // The room type tells the lobby that this is a quick match; CustomMatch opens a different
        // scene and passes none.
        SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.RANK);
    }

    public void CustomMatch()
    {
        if (lockClick) return;
        OnlineAnalyticHelper.LogEventOnlineWithType(OnlineAnalyticHelper.ONLINEMODE_TYPEMODE_CLICK, true);
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.login_cm);
        SceneManager.Instance.OpenScene(Scenes.RoomPlayer);
    }

    public void OnLeaderboardClicked()
    {
        if (lockClick) return;
        AnalyticsHelper.Instance.LogNormalAnalytic(LEADERBOARD_CLICK);
        SceneManager.Instance.OpenScreen(Scenes.RankingLeaderboardScreen);
    }

    /// <summary>What the season gives.</summary>
    public void ShowInfo()
    {
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.BATTLERANKING_INFO_CLICK);
        SceneManager.Instance.OpenPopup(Scenes.BattleRankingSeasonRulePopup);
    }

    public void loginFacebook()
    {
        AnalyticsHelper.Instance.LogFBLoginClick("battle");
        CloudLogin.LoginFacebook();
    }

    void IPanel.OnPanelShown()
    {
        isShown = true;
        // Clears a lock left over from a guidance that was stopped halfway in an earlier visit.
        lockClick = false;
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.ONLINEMODE_CLICK, ["from", "mainmenu"]);
        AnalyticsHelper.LogEventWithNumber(OnlineAnalyticHelper.ONLINEMODE_CLICK, OnlineAnalyticHelper.PREF_ONLINEMODE_CLICK, OnlineAnalyticHelper.LOG_ONLINEMODE_CLICK_LIST);
        ShowPrizes();
        InitData();
        CheckShowMusicNoteGuideline();
    }

    void IPanel.OnPanelHidden() => Leave();

    /// <summary>
    /// Only the first path counts. A first path other than CUSTOM_MATCH fails; CUSTOM_MATCH opens
    /// the custom room; an empty or null list matches neither pattern and simply succeeds, as the
    /// menu itself is the target.
    /// </summary>
    void INavigable.Navigate(NavigateData data)
    {
        if (data.paths is [not CustomMatchPath, ..])
        {
            data.onFail?.Invoke();
            return;
        }
        if (data.paths is [CustomMatchPath, ..])
        {
            CustomMatch();
            // Waits a second of real time before the old scenes are removed, so that the room's
            // scene has time to open.
            Tween.Call(1, static () => SSSceneManager.Instance?.DestroyScenesFrom(nameof(Scenes.SplashScreen))).RealTime();
        }
        data.onSuccess?.Invoke();
    }

    protected override void Created()
    {
        var bus = MessageBus.Instance;
        // Subscribed before the switch is checked, because the prizes need refreshing even when
        // there is no season.
        bus.Subscribe(MessageBusType.PlayerDataSyncFinished, OnPlayerDataSyncFinished);
        if (!BattleRankingSwitch.IsOn) return;
        bus.Subscribe(MessageBusType.GetSeasonData, OnGetSeasonData);
        bus.Subscribe(MessageBusType.GetTop100, OnGetTop100);
        bus.Subscribe(MessageBusType.GetUserSeason, OnUserSeason);
        bus.Subscribe(MessageBusType.GetUserRank, OnUserRank);
        bus.Subscribe(MessageBusType.GetUserSeasonReward, GetUserSeasonReward);
        // A new avatar only needs the own row redrawn, which is what OnUserRank does.
        bus.Subscribe(MessageBusType.SetUserAvatar, OnUserRank);
    }

    protected override void Destroyed()
    {
        // The bus may already be gone when the game shuts down, and then there is nothing to
        // unsubscribe from.
        if (!MessageBus.IsInstanceValid()) return;
        var bus = MessageBus.Instance;
        // Mirrors Created: a subscription added there needs its counterpart here, or the bus keeps
        // a handler of a destroyed menu.
        bus.Unsubscribe(MessageBusType.PlayerDataSyncFinished, OnPlayerDataSyncFinished);
        bus.Unsubscribe(MessageBusType.GetSeasonData, OnGetSeasonData);
        bus.Unsubscribe(MessageBusType.GetTop100, OnGetTop100);
        bus.Unsubscribe(MessageBusType.GetUserSeason, OnUserSeason);
        bus.Unsubscribe(MessageBusType.GetUserRank, OnUserRank);
        bus.Unsubscribe(MessageBusType.GetUserSeasonReward, GetUserSeasonReward);
        bus.Unsubscribe(MessageBusType.SetUserAvatar, OnUserRank);
    }

    protected override void Disabled()
    {
        // OnPanelHidden may have ended the visit already; the check keeps OnActiveOnlineMode from
        // being raised twice for it.
        if (isShown) Leave();
    }

    private void Leave()
    {
        // Ends the visit for pending answers as well: they may still redraw rows, but start no new
        // season requests.
        isShown = false;
        clock.Stop();
        checkShowTutorial?.Stop();
        OnActiveOnlineMode(false);
    }

    /// <summary>What each place of a quick match brings today.</summary>
    private void ShowPrizes()
    {
        SongShards.StartDay();
        // Without song shards an empty list is passed, which makes the card hide its prize row.
        quickMatch.Show(APIRankingController.GetUrlAvatar(APIRankingController.ShownAvatar), Options.isUsingSongShard ? Options.shardClaimPerRank : []);
    }
}

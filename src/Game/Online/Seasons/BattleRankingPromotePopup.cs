/*
 * Invites the player to ranked battles with a dialog whose picture and text change from one show
 * to the next. Start ties Queue to the Visited event; on a visit Queue asks CheckShowPopup and, if
 * that agrees, registers the popup with the scene manager. OnSet then fills the dialog that Build
 * made, asks for the season and moves two static counters on: currentIndex picks the variant,
 * countShow is held against the configured number of shows.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Invites players to ranked battles who have not fought one yet, or not for a while: each time with something else to win.</summary>
public sealed class BattleRankingPromotePopup : SVView
{
    private static readonly (string Art, string Text)[] variants =
        [("items/chest-gold", "Season.Promote.Chest"), ("Battle_Mode/Avatars/Legendary/Legendary_1", "Season.Promote.Avatar"), ("Battle_Mode/RankedFrames/crown", "Season.Promote.Frame")];

    /// <summary>
    /// Start sets only countShow back to 0; currentIndex runs on, so the rotation continues where
    /// it was.
    /// </summary>
    private static int currentIndex, countShow;

    private Dialog dialog = null!;
    private Image art = null!;
    private string invitation = "";

    /// <summary>
    /// With the order [2, 0, 1] and currentIndex 4, 4 % 3 = 1 picks entry 0, the chest. The clamp
    /// turns an entry such as 7 into 2, so a configured number cannot leave the variants; a missing
    /// or empty order gives 0.
    /// </summary>
    public static int GetIndexPromote => ConditionBattleRankingPromote.Option is { loopIndex: { Count: > 0 } order } ? Math.Clamp(order[currentIndex % order.Count], 0, variants.Length - 1) : 0;

    public static void Start()
    {
        countShow = 0;
        // Removing it first keeps one subscription however often Start runs; a second one would
        // queue the popup twice for one visit.
        PopupSessionController.Visited -= Queue;
        PopupSessionController.Visited += Queue;
    }

    public static bool CheckShowPopup()
    {
        if (ConditionBattleRankingPromote.Option is not { enablePopup: true } condition || countShow >= condition.numShow) return false;
        if (!Templates.Has(GameConsts.ResourcesPath.ONLINE_TAB_PREFAB) || !BattleRankingSwitch.IsOn) return false;
        var trace = APIRankingController.RankingData.battleRankingTrace;
        // The last battle is stored in ticks. Who has fought must have paused for more than the
        // configured hours; who has not is invited once the configured days since the first play
        // are full.
        return trace.isPlayed
            ? DateTime.Now - new DateTime(trace.lastTimePlayed) > TimeSpan.FromHours(condition.hours)
            : GlobalService.Instance.GetTimeLocal() - PlayerDataService.Instance.GetPlayerData().UserFirstPlayDate >= TimeSpan.FromDays(condition.dayDiff);
    }

    public override void OnSet(object? data)
    {
        var (picture, text) = variants[GetIndexPromote];
        art.Sprite = Art.Sprite(picture);
        invitation = text;
        dialog.Say(invitation, "953");
        APIRankingController.Instance.FetchSeasonRanking(UpdateSeason);
        // Sent before countShow goes up, hence the + 1; the click is reported after it and passes
        // countShow as it is, so the first show is 1 in both.
        Report(OnlineAnalyticHelper.BATTLERANKING_PROMO_POPUP_SHOW, countShow + 1);
        currentIndex++;
        countShow++;
    }

    private static void Queue()
    {
        if (CheckShowPopup()) SceneManager.Instance.RegisterPopupFlowShow(Scenes.BattleRankingPromotePopup, StackPopUpShowFlow.BattleRankingPromotePopup);
    }

    private static void Report(string name, int shown) => OnlineAnalyticHelper.LogEventOnlineNormal(name, ["popup_version", currentIndex, "popup_no_in_session", shown]);

    private void UpdateSeason(ResultDataSession result)
    {
        // The answer can come after the popup is gone, and has no data when the request failed;
        // then the words set by OnSet stay.
        if (!IsDestroyed && result.data is { } season) dialog.Say(invitation, Words.Of("922", season.season));
    }

    private void OnPlay_Click()
    {
        Report(OnlineAnalyticHelper.BATTLERANKING_PROMO_POPUP_CLICK, countShow);
        OnClose();
        MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.ONLINE);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.BattleRankingPromotePopup))]
    private static void Build(Node node) => node.Add<BattleRankingPromotePopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "953", popup.OnKeyBack);
        var head = popup.dialog.Content.AddBox("Art");
        head.Height = 320;
        head.AddBox("Burst").PlaceMiddle(Anchor.Middle, 0, 0, 420, 420).AddArt("fx/burst", Palette.Gold.WithAlpha(0.35f)).Blend = Blend.Additive;
        var thing = head.AddBox("Thing").PlaceMiddle(Anchor.Middle, 0, 0, 260, 260);
        thing.With<Mask>(static mask => mask.Radius = Palette.Radius);
        popup.art = thing.AddBox("Picture").Fill().AddArt(variants[0].Art);
        popup.dialog.Answer("Season.Promote.Play", popup.OnPlay_Click, ButtonLook.Gold);
    });
}

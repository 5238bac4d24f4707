using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

/// <summary>The boxes that were hit in a song wait here; a tap opens them, and a second one takes what they held.</summary>
public sealed class BoxCollectController : SVView
{
    private Reward reward = null!;
    private ActionButton btnReward = null!;
    private BoxCollectData? waiting;
    private BoxReward? box;
    private int giftBonusTimes = 1;
    private bool rewarded;

    /// <summary>The gift is the same for all, and a video doubles it.</summary>
    private static bool IsDoubling => ABTestManager.IsIn(ABName.AB_WATCH_RW_TO_X2_GIFT);

    public override void OnSet(object? data)
    {
        (waiting, box, giftBonusTimes, rewarded) = (data as BoxCollectData, null, 1, false);
        // So many boxes: what they hold is another number.
        reward.Show("items/chest", 0, "540", OnBoxTap, "Gift.Open").Say(Words.Plain(Counter.bonusTileHit > 1 ? $"× {Counter.bonusTileHit}" : ""));
        btnReward.Node.IsOn = IsDoubling;
    }

    public void OnBoxTap()
    {
        if (box != null) return;
        box = IsDoubling ? Configured() : Drawn();
        btnReward.Node.IsOn = false;
        AudioEffectManager.Instance.PlayOpenBoxEffect();
        if (box.songReward is { } song) reward.Show(Art(song), 0, Words.Plain(song.songName), OnClaimBoxTap);
        else if (box.diamondReward > 0) reward.Show("items/diamond", box.diamondReward, "541", OnClaimBoxTap);
        else reward.Show("items/chest-open", 0, "Gift.Empty", OnClaimBoxTap, "Kit.GoOn");
    }

    public void OnClaimBoxTap()
    {
        AddRewardForUser();
        OnClose();
        waiting?.OnClose?.Invoke();
        waiting = null;
    }

    public override void OnKeyBack()
    {
        if (box == null) OnBoxTap();
        else OnClaimBoxTap();
    }

    public void BtnWatchVideoToX2()
    {
        btnReward.Wait(true);
        AdHelper.Instance.WatchRWToX2GiftBox("BoxCollect", "giftbox");
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.X2GiftBox, OnDoubled);
        foreach (var kind in AdHelper.Failures) this.Hear(kind, OnVideoFailed);
    }

    /// <summary>Whatever closes the boxes, what they held is the player's.</summary>
    protected override void Disabled()
    {
        base.Disabled();
        AddRewardForUser();
    }

    private static string Art(ConfigSongDataItem song) => !string.IsNullOrEmpty(song.coverUrl) && Stage.Drawing.Art.Has(song.coverUrl) ? song.coverUrl : "music";

    private void OnDoubled(Message message)
    {
        btnReward.Wait(false);
        giftBonusTimes = 2;
        OnBoxTap();
    }

    private void OnVideoFailed(Message message) => btnReward.Wait(false);

    private void AddRewardForUser()
    {
        if (rewarded || box == null) return;
        rewarded = true;
        if (box.diamondReward > 0) PlayerDataService.Instance.AddRuby(box.diamondReward);
        if (box.songReward is { } song) PlayerDataService.Instance.UnlockSong(song);
        GlobalService.Instance.boxEventInGame = 0;
        PlayerDataService.Instance.ForceSave(false);
    }

    private BoxReward Configured()
    {
        var config = JsonMapper.ReadOr(AbtestController.Instance.GetDataOptionAb(ABName.AB_WATCH_RW_TO_X2_GIFT), static () => new BoxRewardConfig());
        var gift = new BoxReward { diamondReward = config.diamondReward * giftBonusTimes };
        if (config.idSongReward <= 0) return gift;
        gift.idSongReward = config.idSongReward;
        gift.songReward = ConfigManager.Instance.configSongData?.GetSongDataItemById(config.idSongReward);
        return gift;
    }

    private static BoxReward Drawn()
    {
        var songs = ConfigManager.Instance.configSongData?.GetSongEventOpenFromBox().FindAll(static song => !PlayerDataService.Instance.IsSongPurchased(song)) ?? [];
        var gift = BoxReward.Open(Counter.bonusTileHit, songs, Random.Shared.Next);
        AnalyticsHelper.Instance.LogNormalAnalytic("EventBox_Claim", "param", gift.songReward != null ? "withsong" : "nosong");
        return gift;
    }

    [Template(InfoPrefabs.path + nameof(Scenes.BoxEventCollecting))]
    private static void Build(Node node) => node.Add<BoxCollectController>(popup =>
    {
        popup.reward = Reward.Build(node);
        popup.btnReward = popup.reward.Node.AddPart<ActionButton>("Double").Wide(760).Show("Gift.Double", sign: VideoIcon.Name).OnClick(popup.BtnWatchVideoToX2);
        popup.btnReward.At(Anchor.Bottom, 0, 150);
    });
}

using Game.Ads;
using Game.Core;
using Game.Services;
using Game.Tests.Profile;
using Stage.Nodes;

namespace Game.Tests.Ads;

/// <summary>A new player with the services kit ready, and clips that end when the test says so.</summary>
public abstract class VideoStage : ProfileTest, IClipScreen
{
    private static readonly MessageBusType[] told =
    [
        MessageBusType.UnlockSongWithVideo, MessageBusType.RewardForContinueGame, MessageBusType.RewardRubyCount, MessageBusType.ClaimLevelReward,
        MessageBusType.TrialSong, MessageBusType.VideoAdsRewarded, MessageBusType.ShowRewardTimeOut, MessageBusType.ShowRewardFail,
        MessageBusType.RewardClose, MessageBusType.WatchRewardAdsToPlayEndless, MessageBusType.X2GiftBox, MessageBusType.UnlockSelectionThemeV2,
        MessageBusType.RoomPasswordDay, MessageBusType.SongChangeDay, MessageBusType.ShopItem, MessageBusType.UnlockTheme, MessageBusType.UnlockAvatar,
    ];

    private Action<bool>? end;

    protected VideoStage()
    {
        Templates.Discover(typeof(AdHelper).Assembly);
        VideoRewards.Start();
        HouseVideos.Screen = this;
        Stage.Until(() => ZelGDK.isReady && ZelGDK.Ads.HasRewardedVideo).ShouldBeTrue();
        foreach (var kind in told) MessageBus.Instance.Subscribe(kind, message => Heard.Add(message.data == null ? $"{kind}" : $"{kind} {message.data}"));
    }

    /// <summary>The messages since the last look, in order, with what they carry.</summary>
    protected List<string> Heard { get; } = [];

    protected static AdHelper Videos => AdHelper.Instance;

    protected int Shown { get; private set; }

    public void Play(string? placementName, Action<bool> onClosed) => (Shown, end) = (Shown + 1, onClosed);

    /// <summary>Lets the clip that was asked for begin and end.</summary>
    protected void Watch(bool toTheEnd = true)
    {
        Stage.Until(() => end != null).ShouldBeTrue("no clip began");
        var close = end!;
        end = null;
        close(toTheEnd);
        Stage.Frames(10);
    }

    protected string[] Take()
    {
        Stage.Frames(20);
        var heard = Heard.ToArray();
        Heard.Clear();
        return heard;
    }

    public override void Dispose()
    {
        HouseVideos.Screen = null;
        base.Dispose();
    }
}

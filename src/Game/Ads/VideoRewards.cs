using Game.Services;

namespace Game.Ads;

/// <summary>Makes videos for rewards work: the screen for the clips, the way to them, and who pays for them.</summary>
public static class VideoRewards
{
    public static void Start()
    {
        HouseVideos.Screen = new ClipScreen();
        _ = AdHelper.Instance;
        _ = CMPWrapper.Instance;
        ZelGDK.SetCallback_OnGDKInit(AdsV2.Api.InitAdsNetworks);
        ZelGDK.SetCallback_OnGDKReady(SegmentationForIRS.SetSegmentationIRS);
        if (!ZelGDK.isInitted) ZelGDK.Init();
    }
}

using Game.Config;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ads;

/// <summary>Keeps the top of a screen free for a banner, while there is one. There is none: screens keep their full height.</summary>
public sealed class BannerLayout : Component
{
    private const float LowPhone = 720, HighPhone = 830;

    private static BannerLayout? open;

    /// <summary>The height that screens leave free at their top; 0 without a banner.</summary>
    public static float BannerHeight => open.IsAlive() && isShowingBanner ? open!.bannerSizeY : 0;

    public static bool isShowingBanner { get; private set; }

    /// <summary>What moves down to make room.</summary>
    public Box? rootRect { get; set; }

    /// <summary>What gives way to the banner.</summary>
    public List<Node> deactiveObjects { get; } = [];

    public float bannerSizeY { get; private set; }

    public static bool CheckTopBannerShown() => isShowingBanner && ABTestManager.IsIn(ABName.AB_TOPBANNER_ADS);

    /// <summary>How high a banner is on a screen of so many dots, in units of a canvas; one unit more keeps it apart.</summary>
    internal static float HeightOf(float dotsPerInch, float height, float canvasHeight)
    {
        var density = dotsPerInch / 160;
        var ratio = Math.Min(canvasHeight / height, height / canvasHeight);
        return ratio * (1 + density * (height / density > HighPhone ? 90 : 50));
    }

    /// <summary>How far things in the world are lifted out of its way.</summary>
    internal static float LiftOf(float dotsPerInch, float height) => height / (dotsPerInch / 160) > LowPhone ? 2 : 1.5f;

    /// <summary>Makes room, or gives it back.</summary>
    public void Refresh(bool isShown, float height)
    {
        isShowingBanner = isShown && AdsHelperV2.EnableBanner;
        bannerSizeY = isShowingBanner ? height : 0;
        if (rootRect != null) rootRect.OffsetMax = rootRect.OffsetMax with { Y = -bannerSizeY };
        foreach (var node in deactiveObjects) node.IsOn = !isShowingBanner;
        MessageBus.Annouce(MessageBusType.TopBannerStatus, isShowingBanner);
    }

    protected override void Enabled() => open = this;
}

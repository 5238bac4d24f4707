using Game.Services;

namespace Game.Tests.Services;

/// <summary>A service that never says that it started, and has a video when the test says so.</summary>
internal sealed class SlowVideos : IAdMediation
{
    public event Action? Started { add { } remove { } }

    public event Action? InterstitialReady { add { } remove { } }

    public event Action<string>? InterstitialLoadFailed { add { } remove { } }

    public event Action<AdType, AdReport>? Reported;

    public event Action<AdImpression>? ImpressionDataReady { add { } remove { } }

    /// <summary>What it was told of the player.</summary>
    public Dictionary<string, string> Known { get; } = [];

    public bool IsInterstitialReady => true;

    public bool IsRewardedVideoAvailable { get; set; }

    public void SetUserId(string userId) { }

    public void SetMetaData(string key, string value) => Known[key] = value;

    public void Start(string appKey) { }

    public void LoadInterstitial() { }

    public void ShowInterstitial() { }

    /// <summary>The reward comes a frame after the close.</summary>
    public void ShowRewardedVideo(string? placementName)
    {
        Reported?.Invoke(AdType.VideoReward, AdReport.Closed);
        GDKUtils.DoOnceNextFrame(() => Reported?.Invoke(AdType.VideoReward, AdReport.Rewarded));
    }
}

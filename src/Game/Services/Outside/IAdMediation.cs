namespace Game.Services;

/// <summary>
/// The service that has videos and full pages to show. It reports on the game's thread, and the end of every show it was asked for:
/// closed, or failed.
/// </summary>
public interface IAdMediation
{
    event Action? Started;

    event Action? InterstitialReady;

    event Action<string>? InterstitialLoadFailed;

    /// <summary>What happens in a show, with what kind it is.</summary>
    event Action<AdType, AdReport>? Reported;

    /// <summary>A view was paid for.</summary>
    event Action<AdImpression>? ImpressionDataReady;

    bool IsInterstitialReady { get; }

    bool IsRewardedVideoAvailable { get; }

    void SetUserId(string userId);

    void SetMetaData(string key, string value);

    void Start(string appKey);

    void LoadInterstitial();

    void ShowInterstitial();

    /// <summary>Rewarded videos load by themselves.</summary>
    void ShowRewardedVideo(string? placementName);
}

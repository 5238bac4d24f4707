namespace Game.Services;

/// <summary>Shows the game's own clips where others would show advertisements. Both kinds are always ready, and nobody is paid.</summary>
public sealed class HouseVideos : IAdMediation
{
    /// <summary>Where the clips are played. Without one every show fails, and says so.</summary>
    public static IClipScreen? Screen { get; set; }

    public event Action? Started;

    public event Action? InterstitialReady;

    public event Action<string>? InterstitialLoadFailed { add { } remove { } }

    public event Action<AdType, AdReport>? Reported;

    public event Action<AdImpression>? ImpressionDataReady { add { } remove { } }

    public bool IsInterstitialReady => true;

    public bool IsRewardedVideoAvailable => true;

    public void SetUserId(string userId) { }

    public void SetMetaData(string key, string value) { }

    public void Start(string appKey) => Started?.Invoke();

    public void LoadInterstitial() => InterstitialReady?.Invoke();

    public void ShowInterstitial() => Show(AdType.Interstitial, null);

    public void ShowRewardedVideo(string? placementName) => Show(AdType.VideoReward, placementName);

    private void Show(AdType type, string? placementName)
    {
        try
        {
            if (Screen == null)
                throw new InvalidOperationException("There is no screen to play clips on.");
            var isOpen = true;
            Screen.Play(placementName, isSeen =>
            {
                if (!isOpen)
                    return;
                isOpen = false;
                if (isSeen)
                    Reported?.Invoke(type, type == AdType.VideoReward ? AdReport.Rewarded : AdReport.ShowSucceeded);
                Reported?.Invoke(type, AdReport.Closed);
            });
            if (isOpen)
                Reported?.Invoke(type, AdReport.Opened);
        }
        catch (Exception e)
        {
            GDKDebug.LogError("A clip could not be shown: " + e);
            Reported?.Invoke(type, AdReport.ShowFailed);
        }
    }
}

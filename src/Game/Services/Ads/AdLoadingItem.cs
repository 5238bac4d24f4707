namespace Game.Services;

/// <summary>One place of a mediation service that holds a video or none.</summary>
public sealed class AdLoadingItem(string adUnitId, Action loadAd, Func<bool> isAdReady)
{
    public string AdUnitId { get; } = adUnitId;

    /// <summary>Told just before each load.</summary>
    public event Action? OnAdRequest;

    public Action? OnAdLoaded { get; set; }

    public Action<string>? OnAdLoadFailed { get; set; }

    public bool IsAdReady() => isAdReady();

    public void LoadAd()
    {
        GDKUtils.SafeInvoke(OnAdRequest);
        loadAd();
    }
}

namespace Game.Services;

/// <summary>
/// Keeps one kind of video or page loaded and leads a show of it from the request to its one result. The service's adapter derives
/// from it and passes on what the service reports.
/// </summary>
public abstract partial class AdLogic
{
    private LoadAdsState _loadState;
    private ShowAdsState _showState;
    private GDKRoutine? _loadRoutine;
    private GDKRoutine? _showAdRoutine;
    private bool _isRequesting;

    private enum LoadAdsState
    {
        None = 0,
        Requesting = 1,
        Ready = 2,
    }

    private enum ShowAdsState
    {
        None = 0,
        ShowCalled = 1,
        WaitForAd = 2,
        Showing = 3,
        ShowFail = 4,
        ShowSuccess = 5,
    }

    protected abstract AdType adType { get; }

    /// <summary>The service could show one now.</summary>
    protected abstract bool isAdReady { get; }

    /// <summary>There is one, as far as is known; if the service lost it, the next is on its way.</summary>
    public bool hasAd
    {
        get
        {
            if (_loadState == LoadAdsState.Ready && !isAdReady)
                GDKDebug.LogWarning("[Ad] Inconsistent Ready state (might caused by poor internet condition)");
            CheckLoaded();
            return _loadState == LoadAdsState.Ready;
        }
    }

    private protected static AdModuleConfig adConfig => ZelGDK.Ads.Settings;

    private protected static AdShowContext? context => ZelGDK.Ads.context;

    /// <summary>Asks the service to load one.</summary>
    protected abstract void RequestAd();

    /// <summary>Asks the service to show one.</summary>
    protected abstract void ShowAd();

    public void OnAdLoadSuccess()
    {
        GDKDebug.Log($"[Ad] {adType} OnAdLoadSuccess");
        _isRequesting = false;
    }

    public void OnAdLoadFailed(string error)
    {
        GDKDebug.Log($"[Ad] {adType} OnAdLoadFailed: {error}");
        _isRequesting = false;
    }

    public void OnAdOpen() => Report(AdCallback.Open, nameof(OnAdOpen), static show => show.onOpened);

    public void OnAdReward() => Report(AdCallback.Reward, nameof(OnAdReward), static show => show.onRewardReceived);

    public void OnAdClicked() => Report(AdCallback.Click, nameof(OnAdClicked), static show => show.onClicked);

    public void OnAdShowFailed() => Report(AdCallback.Fail, nameof(OnAdShowFailed), static show => show.onShowFailed);

    public void OnAdShowSucceeded() => Report(AdCallback.Success, nameof(OnAdShowSucceeded), static show => show.onShowSuccess);

    public void OnAdClosed()
    {
        if (context is { hasClosed: true })
            GDKDebug.LogWarning("[Ad] OnAdClosed() has been called multiple times for the same ad.");
        else
            Report(AdCallback.Close, nameof(OnAdClosed), static show => show.onClosed);
    }

    private void Report(AdCallback flag, string name, Func<AdShowContext, GDKCallbackList> listeners)
    {
        // The other kind may be on screen: its show is none of ours.
        if (context is not { } show || show.adType != adType)
        {
            GDKDebug.LogWarning($"[Ad] {name}() Something wrong - No AdContext");
            return;
        }
        GDKDebug.Log($"[Ad] {adType} {name}");
        show.adCallback |= flag;
        listeners(show).Invoke();
    }

    /// <summary>Tells the kit's listeners, by the event's name for this kind.</summary>
    private void Dispatch(string rewardEvent, string interstitialEvent, params object?[] arguments) =>
        ZelGDK.dispatcher.Dispatch(adType == AdType.Interstitial ? interstitialEvent : rewardEvent, arguments);
}

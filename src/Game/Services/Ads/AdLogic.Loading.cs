using System.Collections;
using Stage.Routines;

namespace Game.Services;

// Asking for the next one, again and again, until it is there.
public abstract partial class AdLogic
{
    public void StartLoadAd()
    {
        if (_loadState != LoadAdsState.None)
        {
            GDKDebug.LogWarning("[Ad] StartLoadAd() --> Invalid state: " + _loadState);
            return;
        }
        GDKUtils.StopKitRoutine(_loadRoutine);
        _loadRoutine = GDKUtils.StartKitRoutine(LoadAdRoutine());
    }

    private IEnumerator LoadAdRoutine()
    {
        while (!isAdReady)
        {
            yield return Wait.RealSeconds(1);
            if (!ZelGDK.Ads.allowAdRequest || !WebUtils.HasNetwork())
            {
                GDKDebug.Log($"[Ad] LoadAdRoutine: allowAdRequest = {ZelGDK.Ads.allowAdRequest}, hasInternet = {WebUtils.HasNetwork()}");
                continue;
            }
            _loadState = LoadAdsState.Requesting;
            _isRequesting = true;
            RequestAd();
            Dispatch(ZelGDK.Event.REWARD_REQUEST, ZelGDK.Event.INTER_REQUEST);

            var seconds = 0;
            do
            {
                yield return Wait.RealSeconds(1);
                seconds++;
            }
            while (_isRequesting && !isAdReady && (adConfig.adLoadTimeoutInSecs < 0 || seconds < adConfig.adLoadTimeoutInSecs));

            if (_isRequesting && !isAdReady)
                GDKDebug.Log($"[Ad] LoadAdRoutine: RequestAd not responding (timeout) {adConfig.adLoadTimeoutInSecs} secs");
            else if (!isAdReady)
                GDKDebug.LogWarning($"[Ad] Request complete but failed! (load duration = {seconds} secs)");
        }
        GDKDebug.Log("[Ad] LoadAdRoutine: Ad is ready!");
        _loadState = LoadAdsState.Ready;
    }

    /// <summary>After a show, or when the service lost it: looks for the next one.</summary>
    private void CheckLoaded()
    {
        if (_loadState != LoadAdsState.Ready || isAdReady)
            return;
        _loadState = LoadAdsState.None;
        StartLoadAd();
    }
}

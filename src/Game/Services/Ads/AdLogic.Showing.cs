using System.Collections;
using Stage.Routines;

namespace Game.Services;

// A show: wait for a video if there is none, show it, wait for the service's report, and give the result once.
public abstract partial class AdLogic
{
    private GDKRoutine? _handleAdActivityKilledRoutine;

    public void StartShowAd()
    {
        if (_showState != ShowAdsState.None)
            GDKDebug.LogWarning("[Ad] StartShowAd() --> Invalid _showState: " + _showState);
        GDKDebug.Log($"[Ad] {adType} StartShowAd");
        _showState = ShowAdsState.ShowCalled;
        ZelGDK.Ads.LocalData.GetStat(adType).Called();
        Dispatch(ZelGDK.Event.REWARD_VIDEO_SHOW_CALLED, ZelGDK.Event.INTER_SHOW_CALLED);
        GDKUtils.StopKitRoutine(_showAdRoutine);
        _showAdRoutine = GDKUtils.StartKitRoutine(ShowAdRoutine());
    }

    /// <summary>Ends the show in progress now, with what it has come to.</summary>
    public void StopShowAd()
    {
        GDKDebug.Log($"[Ad] {adType} StopShowAd");
        GDKUtils.StopKitRoutine(_showAdRoutine);
        if (context is { } show && show.adType == adType)
            Complete(show.isSuccess);
    }

    private IEnumerator ShowAdRoutine()
    {
        StopWatching();
        // Whoever asked for it may still add listeners in this frame.
        yield return Wait.EndOfFrame;
        if (!isAdReady)
        {
            yield return WaitForAd();
            if (_showState != ShowAdsState.WaitForAd)
                yield break;
        }

        _showState = ShowAdsState.Showing;
        ReportReady(AdShowReadyStatus.Ready);
        Dispatch(ZelGDK.Event.REWARD_VIDEO_SHOW_BEGIN, ZelGDK.Event.INTER_SHOW_BEGIN);
        context?.onBeforeAdOpen.Invoke();
        _handleAdActivityKilledRoutine = GDKUtils.StartKitRoutine(WatchForLostShow());
        try
        {
            ShowAd();
        }
        catch (Exception e)
        {
            GDKDebug.LogError(e.ToString());
            OnAdShowFailed();
        }
        while (context is { potentiallyCompleted: false })
            yield return null;
        // A reward may be reported right after the close.
        if (context is { adType: AdType.VideoReward, hasReward: false, hasFailedOrCancelled: false })
            yield return null;
        Complete(context?.isSuccess ?? false);
    }

    /// <summary>Waits for a video as long as the settings allow. If none comes, the show is over afterwards.</summary>
    private IEnumerator WaitForAd()
    {
        if (!WebUtils.HasNetwork())
        {
            Fail(AdShowReadyStatus.Wifi3GDisabled);
            yield break;
        }
        var timeout = adConfig.adShowTimeoutInSecs;
        if (timeout == 0)
        {
            Fail(AdShowReadyStatus.TimeOut);
            yield break;
        }
        _showState = ShowAdsState.WaitForAd;
        ReportReady(AdShowReadyStatus.WaitForAd);
        if (_loadState == LoadAdsState.Ready)
            CheckLoaded();
        else if (_loadState == LoadAdsState.None)
            StartLoadAd();

        var hasInternet = true;
        if (adConfig.checkInternet)
            WebUtils.CheckInternetConnection(answer => hasInternet = answer);
        for (var seconds = 1; ; seconds++)
        {
            yield return Wait.RealSeconds(1);
            GDKDebug.Log($"[Ad] Waiting for ad {seconds} secs");
            if (!hasInternet)
            {
                GDKDebug.Log("[Ad] Stop WaitForAd : No internet!");
                Fail(AdShowReadyStatus.NoInternet);
                yield break;
            }
            if (isAdReady)
            {
                GDKDebug.Log($"[Ad] WaitForAd success after {seconds} | timeout = {timeout} secs");
                yield break;
            }
            if (timeout > 0 && seconds >= timeout)
                break;
        }
        GDKDebug.Log($"[Ad] WaitForAd failed (timeout)  | timeout = {timeout} secs");
        Fail(AdShowReadyStatus.TimeOut);
    }

    private void Fail(AdShowReadyStatus status)
    {
        _showState = ShowAdsState.ShowFail;
        ReportReady(status);
        Complete(isSuccess: false);
    }

    private void ReportReady(AdShowReadyStatus status)
    {
        if (context is not { } show)
            return;
        show.adCallback |= AdCallback.ShowReadyStatus;
        show.onAdShowReadyStatus.Invoke(status);
        if (status == AdShowReadyStatus.Ready)
            Dispatch(ZelGDK.Event.REWARD_VIDEO_SHOW_READY, ZelGDK.Event.INTER_SHOW_READY);
        else if (status != AdShowReadyStatus.WaitForAd)
            Dispatch(ZelGDK.Event.REWARD_VIDEO_SHOW_NOT_READY, ZelGDK.Event.INTER_SHOW_NOT_READY, status);
    }

    private void Complete(bool isSuccess)
    {
        StopWatching();
        CheckLoaded();
        _showState = isSuccess ? ShowAdsState.ShowSuccess : ShowAdsState.ShowFail;
        ZelGDK.Ads.LocalData.GetStat(adType).Ended(isSuccess);
        ZelGDK.Ads.LocalData.Save();
        Dispatch(ZelGDK.Event.REWARD_VIDEO_SHOW_END, ZelGDK.Event.INTER_SHOW_END, isSuccess);
        var show = context;
        GDKDebug.Log($"[Ad] {adType} ShowAdRoutineCompleted: {isSuccess}\n{show}");
        // Whoever gets the result may ask for the next show at once.
        ZelGDK.Ads.context = null;
        _showState = ShowAdsState.None;
        if (show == null)
            return;
        show.showFinishAt = ZelGDK.realtimeSinceStartup;
        show.onAdResult.InvokeAndClear(isSuccess);
    }

    /// <summary>Ends a show whose screen went away without a report: the player was elsewhere, came back, and nothing happens.</summary>
    private IEnumerator WatchForLostShow()
    {
        bool hasLeft = false, isBack = false;
        Action<bool> onFocus = hasFocus =>
        {
            hasLeft |= !hasFocus;
            isBack |= hasFocus;
        };
        var focus = ZelGDK.engineCallbacks.OnApplicationFocus;
        focus.Add(onFocus);
        try
        {
            while (context is { potentiallyCompleted: false })
            {
                yield return null;
                if (!hasLeft || !isBack)
                    continue;
                yield return GDKUtils.WaitForSecondsWithFocusHandling(adConfig.adCallBackTimeOut);
                if (context is not { potentiallyCompleted: false })
                    continue;
                GDKDebug.LogError("Force close the ad");
                StopShowAd();
            }
        }
        finally
        {
            focus.Remove(onFocus);
        }
    }

    private void StopWatching()
    {
        GDKUtils.StopKitRoutine(_handleAdActivityKilledRoutine);
        _handleAdActivityKilledRoutine = null;
    }
}

namespace Game.Services;

/// <summary>Who wants to hear of the show in progress. Added in the frame of its request, they miss nothing.</summary>
public static class AdExtension
{
    public static IAdCallback? OnBeforeAdOpen(this IAdCallback? handle, Action callback) => Add(handle, show => show.onBeforeAdOpen.Add(callback));

    public static IAdCallback? OnAdOpened(this IAdCallback? handle, Action callback) => Add(handle, show => show.onOpened.Add(callback));

    /// <summary>The player earned what the video was for. It may come a frame after the close.</summary>
    public static IAdCallback? OnRewardReceived(this IAdCallback? handle, Action callback) => Add(handle, show => show.onRewardReceived.Add(callback));

    public static IAdCallback? OnAdClicked(this IAdCallback? handle, Action callback) => Add(handle, show => show.onClicked.Add(callback));

    public static IAdCallback? OnAdShowFailed(this IAdCallback? handle, Action callback) => Add(handle, show => show.onShowFailed.Add(callback));

    /// <summary>For full pages only; a rewarded video reports its reward instead.</summary>
    public static IAdCallback? OnAdShowSuccess(this IAdCallback? handle, Action callback) => Add(handle, show => show.onShowSuccess.Add(callback));

    public static IAdCallback? OnAdClosed(this IAdCallback? handle, Action callback) => Add(handle, show => show.onClosed.Add(callback));

    public static IAdCallback? OnAdShowReadyStatus(this IAdCallback? handle, Action<AdShowReadyStatus> callback) =>
        Add(handle, show => show.onAdShowReadyStatus.Add(callback));

    /// <summary>Called once, when everything of the show is over: whether it went well.</summary>
    public static IAdCallback? OnAdResult(this IAdCallback? handle, Action<bool> callback) => Add(handle, show => show.onAdResult.Add(callback));

    private static IAdCallback? Add(IAdCallback? handle, Action<AdShowContext> add)
    {
        if (handle == null)
            GDKDebug.LogWarning("Something wrong:: no AdShowContext");
        else if (ZelGDK.Ads.context is { } show)
            add(show);
        return handle;
    }
}

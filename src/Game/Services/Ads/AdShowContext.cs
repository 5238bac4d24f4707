namespace Game.Services;

/// <summary>One show, from the request to its end, and who hears of it.</summary>
public sealed class AdShowContext : IAdCallback
{
    public AdType adType { get; init; }

    /// <summary>The place in the game that it is shown for, if the service tells places apart.</summary>
    public string? placementName { get; init; }

    /// <summary>More to tell analytics of this show.</summary>
    public Dictionary<string, object>? userData { get; init; }

    public AdCallback adCallback { get; internal set; }

    /// <summary>Real seconds since the start.</summary>
    public float showCallAt { get; init; }

    public float showFinishAt { get; internal set; }

    internal GDKCallbackList onBeforeAdOpen { get; } = new();

    internal GDKCallbackList onOpened { get; } = new();

    internal GDKCallbackList onRewardReceived { get; } = new();

    internal GDKCallbackList onClicked { get; } = new();

    internal GDKCallbackList onShowSuccess { get; } = new();

    internal GDKCallbackList onShowFailed { get; } = new();

    internal GDKCallbackList onClosed { get; } = new();

    internal GDKCallbackList<AdShowReadyStatus> onAdShowReadyStatus { get; } = new();

    internal GDKCallbackList<bool> onAdResult { get; } = new();

    public bool hasFailedOrCancelled => (adCallback & (AdCallback.Cancel | AdCallback.Fail)) != 0;

    /// <summary>The service reported an end; a reward may still follow.</summary>
    public bool potentiallyCompleted => hasFailedOrCancelled || hasClosed;

    public bool hasReward => (adCallback & AdCallback.Reward) != 0;

    public bool hasClosed => (adCallback & AdCallback.Close) != 0;

    public bool hasClicked => (adCallback & AdCallback.Click) != 0;

    public bool isSuccess => (hasReward || adType == AdType.Interstitial) && !hasFailedOrCancelled;

    public override string ToString() => $"{adType} {placementName} {adCallback}, called at {showCallAt:0.00}";
}

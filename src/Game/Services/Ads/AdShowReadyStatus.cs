namespace Game.Services;

/// <summary>Whether a video could be shown when it was asked for, or what it waits for.</summary>
public enum AdShowReadyStatus
{
    None = 0,

    /// <summary>The device has no network.</summary>
    Wifi3GDisabled = 1,

    /// <summary>There is a network, but nobody answers.</summary>
    NoInternet = 2,
    WaitForAd = 3,
    TimeOut = 4,
    Ready = 5,
}

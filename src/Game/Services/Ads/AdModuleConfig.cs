namespace Game.Services;

/// <summary>Settings of the kit's videos. Times are in seconds.</summary>
public sealed class AdModuleConfig
{
    /// <summary>After which an unanswered request is made again; -1 waits for ever.</summary>
    public int adLoadTimeoutInSecs = 30;

    /// <summary>How long a player waits for a video that is not there yet; 0 not at all, -1 for ever.</summary>
    public int adShowTimeoutInSecs = 5;

    /// <summary>Whether that wait ends early without internet.</summary>
    public bool checkInternet = true;
    public bool enableInterstitial = true;
    public bool enableRewarded = true;
    public AdCapping interstitialCapping = new();

    /// <summary>How long a show may go without a report once the player is back from another window.</summary>
    public float adCallBackTimeOut = 5;
}

using System.Collections;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Ads;

/// <summary>A network for tests of the others' listeners: its interstitials load, show and fail as often as it is told.</summary>
public sealed class AdsV2_Mockup : AdsNetworkBase
{
    private const double BeforeShow = 0.1;

    public string adsNetworkId { get; set; } = "Mockup";

    /// <summary>Shown while an interstitial is open.</summary>
    public Node? mockupUI { get; set; }

    public float cacheSuccessProbability { get; set; } = 0.5f;

    public float showSuccessProbability { get; set; } = 0.5f;

    public float clickProbability { get; set; } = 0.5f;

    /// <summary>Seconds until an answer comes, and until an interstitial is closed.</summary>
    public (double Min, double Max) Takes { get; set; } = (0.01, 5);

    public override string id => adsNetworkId;

    /// <summary>What was loaded is there until it is shown.</summary>
    public override bool Inter_HasCached => hasAd;

    private bool hasAd;

    private static bool Happens(float probability) => Random.Shared.NextSingle() < probability;

    private double Moment => Takes.Min + Random.Shared.NextDouble() * (Takes.Max - Takes.Min);

    public override bool Inter_Request()
    {
        if (!base.Inter_Request()) return false;
        Run(Load());
        return true;
    }

    public override bool Inter_Show()
    {
        if (!base.Inter_Show()) return false;
        hasAd = false;
        Run(Show());
        return true;
    }

    protected override void DoInit() => OnSDKInitCompleted();

    private IEnumerator Load()
    {
        yield return Wait.Seconds(Moment);
        hasAd = Happens(cacheSuccessProbability);
        if (hasAd) Inter_OnRequestSuccess();
        else Inter_OnRequestFail(null);
    }

    private IEnumerator Show()
    {
        yield return Wait.Seconds(BeforeShow);
        if (!Happens(showSuccessProbability))
        {
            Report(AdsEventType.INTER_SHOW_FAILED);
            yield break;
        }
        if (mockupUI.IsAlive()) mockupUI!.IsOn = true;
        Report(AdsEventType.INTER_SHOW_SUCCESS);
        if (Happens(clickProbability)) Report(AdsEventType.INTER_CLICK);
        yield return Wait.Seconds(Moment);
        if (mockupUI.IsAlive()) mockupUI!.IsOn = false;
        Inter_OnAdsClosed();
    }
}

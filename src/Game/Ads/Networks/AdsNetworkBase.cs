using System.Collections;
using Game.Config;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Ads;

/// <summary>One advertising network: asks it for ads at a pace it can bear, and tells a listener of every step.</summary>
/// <remarks>
/// An adapter names the network with <see cref="id"/>, starts it in <see cref="DoInit"/>, and reports back what it hears from it.
/// The running game makes none: its videos come from the services kit.
/// </remarks>
public abstract partial class AdsNetworkBase : Component
{
    private IAdsListener? listener;
    private double nextRequestTS, lastRequestTS = double.NegativeInfinity;

    public abstract string id { get; }

    public AdsNetworkConfig config { get; private set; } = new();

    /// <summary>The network has started.</summary>
    public bool isInited { get; private set; }

    public double startTimeInit { get; private set; }

    /// <summary>Failures since the last interstitial came.</summary>
    public int retryCount { get; private set; }

    /// <summary>One was loaded, and not shown yet.</summary>
    public bool Inter_isRequestSucceed { get; private set; }

    public bool Inter_IsRequesting { get; private set; }

    /// <summary>The network still has it.</summary>
    public virtual bool Inter_HasCached => false;

    public bool Inter_isWait4Retry => nextRequestTS > Time.RealNow;

    public bool Inter_CanRequest => isInited && !Inter_isRequestSucceed && !Inter_IsRequesting && !Inter_isWait4Retry
        && Time.RealNow - lastRequestTS >= (AdsV2.ABCheckAdsInterval?.requestInterval ?? config.requestInterval);

    /// <summary>Starts the network after the time that its settings name.</summary>
    public void Init(AdsNetworkConfig config, IAdsListener listener)
    {
        if (isInited)
        {
            Warn("is already inited!");
            return;
        }
        (this.config, this.listener) = (config, listener);
        Run(DelayInit());
    }

    public virtual bool Inter_Request()
    {
        if (!isInited || Inter_isRequestSucceed || Inter_IsRequesting || Inter_isWait4Retry) return Refuse("Inter_Request");
        (Inter_IsRequesting, lastRequestTS) = (true, Time.RealNow);
        return true;
    }

    /// <returns>Whether there is one, which the adapter now shows.</returns>
    public virtual bool Inter_Show()
    {
        if (!isInited) return Refuse("Inter_Show");
        var wasLoaded = Inter_isRequestSucceed;
        Inter_isRequestSucceed = false;
        if (!Inter_HasCached && wasLoaded) Report(AdsEventType.INTER_SHOW_EXPIRED);
        return Inter_HasCached;
    }

    /// <summary>The network lost what it had loaded.</summary>
    public bool Inter_CheckResetIfExpire()
    {
        if (!Inter_isRequestSucceed || Inter_HasCached) return false;
        Inter_isRequestSucceed = false;
        return true;
    }

    protected abstract void DoInit();

    protected virtual void OnSDKInitCompleted()
    {
        isInited = true;
        Report(AdsEventType.INIT_END);
    }

    protected void Inter_OnRequestSuccess()
    {
        (Inter_IsRequesting, Inter_isRequestSucceed) = (false, true);
        Report(AdsEventType.INTER_LOAD_SUCCESS);
        retryCount = 0;
    }

    protected void Inter_OnRequestFail(object? data)
    {
        Inter_IsRequesting = false;
        nextRequestTS = Time.RealNow + (AdsV2.ABCheckAdsInterval?.retryDelay ?? config.retryDelay);
        Report(AdsEventType.INTER_LOAD_FAILED, data);
        retryCount++;
    }

    protected virtual void Inter_OnAdsClosed()
    {
        Inter_isRequestSucceed = Inter_HasCached;
        Report(AdsEventType.INTER_CLOSE);
    }

    /// <summary>Steps that change nothing here.</summary>
    protected void Report(AdsEventType evt, object? data = null) => listener?.HandleEvent(this, evt, data);

    private IEnumerator DelayInit()
    {
        yield return Wait.Seconds(config.initDelay);
        startTimeInit = Time.RealNow;
        Report(AdsEventType.INIT_START);
        DoInit();
    }

    private bool Refuse(string operation) => Warn($"{operation}() error: inited={isInited}, loaded={Inter_isRequestSucceed}, requesting={Inter_IsRequesting}, waiting={Inter_isWait4Retry}");

    private bool Warn(string what)
    {
        LogV2.LogWarning(LogV2Type.ADS, $"AdNetwork <{id}> {what}");
        return false;
    }
}

using System.Globalization;
using Stage.Storage;

namespace Game.Services;

/// <summary>Takes chosen events and what views earned to the attribution service.</summary>
public sealed class AppsFlyerAdapter : AnalyticsAdapter
{
    // The service's numbers for the mediation services.
    private const int MediationMax = 3, MediationOther = 2;

    public bool isDebug;
    public bool autoStartAndLogSession = true;

    private readonly HeldCalls held = new("AppsFlyer");

    public override bool SendEventByDefault => false;

    private static IAttributionService Service => OutsideServices.Attribution;

    public override string GetServiceKey() => Settings.Secret("AppsFlyerKey") ?? "";

    public override void Init(Action<bool> onComplete)
    {
        Service.Initialize(GetServiceKey(), isDebug);
        _onAdImpression = _onAdImpression - RecordAdRevenue + RecordAdRevenue;
        ZelGDK.SetCallback_OnUserIdUpdated(SetUserId);
        ZelGDK.User.AppsFlyerId = Service.InstallId;
        onComplete(true);
        SetUserId(ZelGDK.User.UserId);
        Service.SetAdditionalData(ZelGDK.User.CollectAllUserIds().ToDictionary(static id => id.Key, static id => (string)id.Value));
        if (autoStartAndLogSession)
        {
            Service.Start();
            Service.SendEvent("af_open_session", new Dictionary<string, string> { ["af_count"] = "1" });
        }
        held.Run();
    }

    public void SetUserId(string userId)
    {
        if (!string.IsNullOrEmpty(userId))
            Call(() => Service.SetCustomerUserId(userId));
    }

    public override void SetUserProperty(string key, string value) =>
        Call(() => Service.SetAdditionalData(new Dictionary<string, string> { [key] = value }));

    public override void LogEvent(string eventNameToSend, Dictionary<string, object> parameters)
    {
        var values = parameters.ToDictionary(static pair => pair.Key, static pair => Convert.ToString(pair.Value, CultureInfo.InvariantCulture) ?? "");
        Call(() => Service.SendEvent(eventNameToSend, values));
    }

    public void RecordAdRevenue(string adNetwork, string adapterID, double revenue) =>
        Service.LogAdRevenue(adNetwork, adapterID == ZelGDK.AdapterID.MAX ? MediationMax : MediationOther, "USD", revenue, new Dictionary<string, string>
        {
            ["appsflyerid"] = Service.InstallId,
            ["zel_device_id"] = ZelGDK.User.ZelDeviceId,
        });

    private void Call(Action call)
    {
        if (IsReady)
            call();
        else
            held.Add(call);
    }
}

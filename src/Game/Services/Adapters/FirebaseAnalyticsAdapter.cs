using System.Globalization;

namespace Game.Services;

/// <summary>Takes all events to the backend's analytics, once the backend is there.</summary>
public sealed class FirebaseAnalyticsAdapter : AnalyticsAdapter
{
    public bool enableAnalyticsCollection = true;

    private readonly HeldCalls held = new("FirebaseAnalytics");

    public override bool SendEventByDefault => true;

    private static IAnalyticsService Service => OutsideServices.Analytics;

    private static bool IsFirebaseReady => FirebaseHook.hasChecked && FirebaseHook.status == FirebaseHook.Available;

    public override void Init(Action<bool> onComplete)
    {
        FirebaseHook.OnCheckDependenciesComplete(status =>
        {
            if (status == FirebaseHook.Available)
                held.Run();
            else
                held.Drop();
        });
        Service.SetCollectionEnabled(enableAnalyticsCollection);
        ZelGDK.SetCallback_OnUserIdUpdated(SetUserId);
        Service.RequestInstanceId(id => GDKUtils.DoOnMainThread(() => ZelGDK.User.PseudoId = id));
        SetUserId(ZelGDK.User.UserId);
        onComplete(IsFirebaseReady);
    }

    public void SetUserId(string userId)
    {
        if (!string.IsNullOrEmpty(userId))
            Call(() => Service.SetUserId(userId));
    }

    public override void SetUserProperty(string key, string value) => Call(() => Service.SetUserProperty(key, value));

    public override void LogEvent(string eventNameToSend, Dictionary<string, object> parameters)
    {
        var values = CreateParameterList(parameters);
        Call(() => Service.LogEvent(eventNameToSend, values));
    }

    private void Call(Action call)
    {
        if (IsFirebaseReady)
            call();
        else
            held.Add(call);
    }

    /// <summary>The service takes texts, whole numbers and fractions.</summary>
    private static Dictionary<string, object> CreateParameterList(Dictionary<string, object> parameters)
    {
        var values = new Dictionary<string, object>(parameters.Count);
        foreach (var (key, value) in parameters)
        {
            values[key] = value switch
            {
                string or long or double => value,
                Enum => value.ToString()!,
                int number => (long)number,
                float number => (double)number,
                bool isTrue => isTrue ? "true" : "false",
                _ => Other(value),
            };
        }
        return values;
    }

    private static string Other(object value)
    {
        GDKDebug.LogWarning($"[FirebaseAnalytics] unsupported parameter value type <{value.GetType().Name}> (expecting int, long, float, double, bool or string)");
        return Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
    }
}

namespace Game.Services;

/// <summary>What can still be said about an event after it was logged, in a chain of calls.</summary>
public static class EventParamsExtension
{
    internal const int MostParameters = 25, LongestText = 100;

    /// <summary>Adds a value. The first one under a key stays; beyond 25 there is no room.</summary>
    public static IEventParamsBuilder? AddParam(this IEventParamsBuilder? handle, string key, object? value)
    {
        if (handle is not EventParams record || !IsValidKeyValue(record, ref key, ref value))
            return handle;
        if (record.parameters.ContainsKey(key))
            GDKDebug.LogWarning("Duplicated key: " + key + ". Event name: " + record.eventName + "!");
        else if (record.parameters.Count >= MostParameters)
            GDKDebug.LogWarning("Exceeded key: " + key + ". Event name: " + record.eventName + "!");
        else
            record.parameters.Add(key, value!);
        return handle;
    }

    public static IEventParamsBuilder? AddParam(this IEventParamsBuilder? handle, IEnumerable<KeyValuePair<string, object>>? values)
    {
        if (handle is not EventParams record)
            return handle;
        if (values == null)
            GDKDebug.LogWarning("Param dictionary is null. Event name: " + record.eventName + "!");
        foreach (var (key, value) in values ?? [])
            handle.AddParam(key, value);
        return handle;
    }

    /// <summary>Only these adapters get it.</summary>
    public static IEventParamsBuilder? OnlyTo(this IEventParamsBuilder? handle, params string[] ids)
    {
        if (handle is not EventParams record || !CanChoose(record, ids, "OnlyTo"))
            return handle;
        record.overrideConfig = true;
        record.allowAdapterIds = Array.FindAll(ids, id => ZelGDK.Analytics.CanSendTo(record.eventName, id));
        return handle;
    }

    /// <summary>All adapters but these get it.</summary>
    public static IEventParamsBuilder? Except(this IEventParamsBuilder? handle, params string[] ids)
    {
        if (handle is not EventParams record || !CanChoose(record, ids, "Except"))
            return handle;
        record.overrideConfig = true;
        record.ignoreAdapterIds = ids;
        return handle;
    }

    /// <summary>It goes out once for this signature, ever. Without one its name is the signature.</summary>
    public static IEventParamsBuilder? SetAsFunnel(this IEventParamsBuilder? handle, string? signature = null)
    {
        if (handle is EventParams record)
            record.funnelSignature = string.IsNullOrEmpty(signature) ? record.eventName : signature;
        return handle;
    }

    /// <summary>It says how often it was sent, ever or in this run.</summary>
    public static IEventParamsBuilder? SetAsAccumulated(this IEventParamsBuilder? handle, bool withinSession = false)
    {
        if (handle is EventParams record)
            (record.accumulated, record.withinSession) = (true, withinSession);
        return handle;
    }

    /// <summary>This time does not count.</summary>
    public static IEventParamsBuilder? SkipAccumulatedCount(this IEventParamsBuilder? handle)
    {
        if (handle is EventParams record)
            record.doNotIncreaseCounter = true;
        return handle;
    }

    /// <summary>Sends it now instead of in the next frame.</summary>
    public static void LogImmediately(this IEventParamsBuilder? handle)
    {
        if (handle is not EventParams record)
            return;
        record.isLoggedImmediately = true;
        ZelGDK.Analytics.LogEventImmediately(record);
    }

    /// <summary>Adds the seconds since the last event of this name in this run.</summary>
    public static IEventParamsBuilder? AttachParam_TimeDiffLastFire(this IEventParamsBuilder? handle) =>
        handle is EventParams record ? handle.AddParam("time_diff_last_fire", GDKUtils.GetTimeDiffLastFire(record.eventName)) : handle;

    public static IEventParamsBuilder? AttachParam_InternetConnectionStatus(this IEventParamsBuilder? handle) =>
        handle.AddParam("connection", ConnectionStatus);

    internal static string ConnectionStatus => WebUtils.HasNetwork() ? "online" : "offline";

    private static bool IsValidKeyValue(EventParams record, ref string key, ref object? value)
    {
        if (value == null)
        {
            GDKDebug.LogWarning("[Analytics] parameter value should not be null!\n" + Detail(record, key, "null"));
            return false;
        }
        if (value is string { Length: > LongestText } text)
        {
            GDKDebug.LogWarning($"[Analytics] parameter value length = {text.Length} > {LongestText} chars!\n" + Detail(record, key, text));
            value = text[..LongestText];
        }
        if (string.IsNullOrWhiteSpace(key))
        {
            GDKDebug.LogWarning("[Analytics] parameter name should not be null or empty!\n" + Detail(record, key, value));
            return false;
        }
        ZelGDK.Analytics.CheckKey(record.eventName, ref key, value);
        return true;
    }

    internal static string Detail(EventParams record, string? key, object value) =>
        $"Event <{record.eventName}> {{ {(key == null ? "null" : key.Trim().Length == 0 ? "\"\"" : key)} : {value}, ... }}\n";

    private static bool CanChoose(EventParams record, string[] ids, string choice)
    {
        if (ids.Length == 0)
            GDKDebug.LogWarning(choice + "() expect at least one analytics id!");
        else if (record.overrideConfig)
            GDKDebug.LogWarning(choice + "() can only be set once!");
        return ids.Length > 0 && !record.overrideConfig;
    }
}

namespace Game.Results;

/// <summary>Counts events in the record of <see cref="VOZIAnalytics"/>.</summary>
public sealed class VoziHelper(VOZIAnalytics owner)
{
    private DateTime mark = DateTime.Now;

    public void CountEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (!owner.isVoziEnable || owner.VoziModel is not { } model) return;
        var key = ValidateFirebaseName(eventName, parameters);
        if (!VOZIModel.Fields.TryGetValue(key, out var field)) return;
        model[field]++;
        LogV2.Log(LogV2Type.VOZI, $"VOZI:: increase {key} {model[field]}");
    }

    /// <summary>Exchanges count by their size.</summary>
    public static string ValidateFirebaseName(string name, IReadOnlyDictionary<string, object?>? parameters)
    {
        name = name.Replace(' ', '_').Replace('-', '_');
        return name is "Coin_exchange_Diamond" or "Coin_exchange_Life" && parameters?.GetValueOrDefault("Package") is { } package ? $"{name}_{package}" : name;
    }

    public void LogEngagement()
    {
        if (!owner.isVoziEnable || owner.VoziModel is not { } model) return;
        var now = DateTime.Now;
        model[VOZIModel.Seconds] += Math.Max(0, (int)(now - mark).TotalSeconds);
        mark = now;
    }
}

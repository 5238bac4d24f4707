namespace Game.Services;

/// <summary>For those who test the kit: shows all it sends, and puts the settings back.</summary>
public static class Forbidden
{
    private static (LogLevel Level, bool ShowsEvents, bool KeepsTable) preset = (LogLevel.Warning, false, false);

    public static void LoadPresetConfig()
    {
        if (ZelGDK.Config is not { } config)
            return;
        preset = (config.common.logLevel, config.analytics.showAnalyticsLog, config.analytics.enableEventStat);
        Set((LogLevel.Warning, true, true));
    }

    public static void ReloadConfig() => Set(preset);

    /// <summary>Ends the kit; the next <see cref="ZelGDK.Init"/> starts it afresh.</summary>
    public static void DestroyAndReset() => ZelGDK.End();

    /// <summary>Forgets what was counted, also on disk.</summary>
    public static void ClearAnalyticsData() => ZelGDK.Analytics.ClearData();

    private static void Set((LogLevel Level, bool ShowsEvents, bool KeepsTable) values)
    {
        if (ZelGDK.Config is { } config)
            (config.common.logLevel, config.analytics.showAnalyticsLog, config.analytics.enableEventStat) = values;
    }
}

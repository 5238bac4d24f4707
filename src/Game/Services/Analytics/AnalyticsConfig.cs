namespace Game.Services;

/// <summary>Settings of the kit's analytics.</summary>
public sealed class AnalyticsConfig
{
    /// <summary>One line in the log for each event, whatever the log level.</summary>
    public bool showAnalyticsLog;

    /// <summary>Whether event names are brought into the form that the services take.</summary>
    public bool normalizeEventName = true;

    /// <summary>Whether a repeated migration compares the counts.</summary>
    public bool checkMigrationIntegrity = true;

    /// <summary>Whether a count that the caller knows better replaces the stored one.</summary>
    public bool migrateAccumulatedCount = true;

    /// <summary>Whether each launch keeps a table of its events.</summary>
    public bool enableEventStat;

    /// <summary>Whether the counts are saved as they change.</summary>
    public bool autoFlushEventDetail = true;

    /// <summary>Events that must not wait for the next frame.</summary>
    public List<string> immediatelyLoggedEvents = ["ad_impression", "ad_impression_zel", "fullads_impression", "videoads_impression"];

    public AnalyticQualityConfig quality = new();
}

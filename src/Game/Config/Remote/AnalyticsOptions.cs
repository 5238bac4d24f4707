namespace Game.Config;

/// <summary>Which names analytics events go by.</summary>
public enum AnalyticsOptions
{
    OLD = 0,
    STANDARDIZED = 1,
    ALL = 2,
}

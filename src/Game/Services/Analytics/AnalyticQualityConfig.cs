namespace Game.Services;

/// <summary>Compares each event with a list of what should be sent, and warns of differences. Off unless a build brings a list.</summary>
public sealed class AnalyticQualityConfig
{
    public bool enable;
    public AnalyticQualityAsset? qualityAsset;

    internal void CheckEventQuality(string eventName, Dictionary<string, object> parameters)
    {
        if (enable)
            qualityAsset?.CheckEventQuality(eventName, parameters);
    }
}

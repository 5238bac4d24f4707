namespace Game.Analytics;

public partial class AnalyticsHelper
{
    public void LogOpenScene(string sceneName) => LogNormalAnalytic("Open scene", "scene Name", sceneName);

    /// <summary>Something that only developers can mend.</summary>
    public void LogDevError(string info) => LogNormalAnalytic("dev_error", "info", info);
}

namespace Game.Analytics;

public partial class AnalyticsHelper
{
    public void LogOpenScene(string sceneName) => LogNormalAnalytic("Open scene", "scene Name", sceneName);

}

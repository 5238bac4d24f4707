namespace Game.Services;

/// <summary>When the counts of an earlier kind of analytics were taken over.</summary>
public sealed class MigrationLog
{
    public string deviceId = "";
    public string appVersion = "";
    public string zelGDKVersion = "";
    public int count;

    public Dictionary<string, object> ToDictionary() =>
        new() { ["device_id"] = deviceId, ["app_version"] = appVersion, ["zelgdk_version"] = zelGDKVersion };
}

using Game.Profile;

namespace Game.Analytics;

/// <summary>Passes on what those report who stand below analytics: configuration, profile, charts and engine.</summary>
public static class UsageReports
{
    /// <summary>The attribution service hears of these instead, as it names them itself.</summary>
    private const string ForAttribution = "af_";

    /// <summary>Diamonds for a video are told a second time, under a name of its own, with every second video.</summary>
    private static readonly string[] toldTwice = ["ruby_receive_video_2", "ruby_from_video_rewarded_new"];

    /// <summary>The program's start has things to report before the features begin; a second call changes nothing.</summary>
    public static void Start()
    {
        Usage.Reported -= Report;
        Usage.Reported += Report;
        Usage.Described -= Describe;
        Usage.Described += Describe;
        Quest.Completed -= ReportMission;
        Quest.Completed += ReportMission;
        ProfileChanges.SongShards -= ReportShards;
        ProfileChanges.SongShards += ReportShards;
        var devices = AudioDeviceDetector.Instance;
        devices.OnAudioDeviceAdded -= AnalyticsHelper.Instance.LogAudioDeviceConnect;
        devices.OnAudioDeviceAdded += AnalyticsHelper.Instance.LogAudioDeviceConnect;
        devices.OnAudioDeviceRemoved -= AnalyticsHelper.Instance.LogAudioDeviceDisconnect;
        devices.OnAudioDeviceRemoved += AnalyticsHelper.Instance.LogAudioDeviceDisconnect;
    }

    private static void Report(string name, object?[] values)
    {
        var reports = AnalyticsHelper.Instance;
        if (name.StartsWith(ForAttribution, StringComparison.Ordinal)) reports.LogAFAnalyticDic(name, Texts(values));
        else reports.LogNormalAnalyticMultipleKeyValue(name, values);
        if (toldTwice.Contains(name)) reports.LogEventPer2Times(name + "_2");
    }

    private static void Describe(string property, string value) => AnalyticsHelper.Instance.AddFirebaseUserProperties(property, value);

    private static void ReportMission(Quest mission) => AnalyticsHelper.Instance.LogQuestCompleted(mission.questType.ToString());

    private static void ReportShards((int Amount, string Source) won) => AnalyticsHelper.Instance.LogSongShardReceived(won.Amount, won.Source);

    private static Dictionary<string, string> Texts(object?[] values) =>
        values.Chunk(2).ToDictionary(static pair => $"{pair[0]}", static pair => $"{pair[1]}");
}

/*
 * Loads a region's configuration from its own address or from the copy on the device, and reports
 * events and a daily count to a regional log host. LoadChinaConfig counts the player, reports the
 * start and runs LoadRegion, which replaces the live configuration only when the text can be read.
 * Reports go out through Post as routines of their own, so loading does not wait for them and a
 * failed one only leaves a line in the log. The address comes from ConfigUrlHelper at the moment
 * of the call, so a newer answer must arrive before it.
 */
using System.Collections;
using System.Text;
using Stage.Device;
using Stage.Storage;
using Stage.Web;

namespace Game.Config;

// The road of a region with hosts of its own, for its configuration and its logs. No edition takes it yet.
public partial class FireBaseConfigManager
{
    private const double LogPatience = 10;
    private const string Platform = "android";

    /// <summary>The regional hosts are in use.</summary>
    public static bool isChinaCountry;

    private static string advertisingId = "";
    /// <summary>
    /// Set by InitializeFirebase; a daily count sent before that says false.
    /// </summary>
    private static bool isNewUser;
    private string localCountryCode = "";

    /// <summary>Reports an event to the region's own host: names and values in turn.</summary>
    public static void LogEventChina(string eventType, params string[] kvp)
    {
        if (!isChinaCountry) return;
        var fields = new Dictionary<string, string> { ["logType"] = eventType, ["version"] = GameConsts.VERSION, ["ad_id"] = advertisingId, ["meta"] = ServiceKey };
        foreach (var pair in kvp.Chunk(2))
        {
            // The names and values "load_time", "1.5" become one field. A last name without a
            // value is dropped, and a name already present, such as version, is overwritten.
            if (pair is [var name, var value]) fields[name] = value;
        }
        Async.Api.Run(Post("remoteLogger", fields, "LogEventForChina error: "));
    }

    /// <summary>Makes the region's configuration the live one: from its host, or the copy kept here.</summary>
    public void LoadChinaConfig(bool isLocal)
    {
        CheckAndLogDAU();
        LogEventChina("start_load_config");
        Async.Api.Run(LoadRegion(ConfigUrlHelper.configUrl.url, isLocal));
    }

    /// <summary>Counts the player once a day.</summary>
    public void CheckAndLogDAU()
    {
        var now = DateTime.Now;
        // Compares calendar dates, not 24 hours: a count at 23:59 allows another at 00:01. The
        // fallback "0" stands for the first day of year 1, so a first run is counted.
        if (!long.TryParse(Preferences.GetText(PreferenceKeys.LastCountedDay, "0"), out var last) || now.Date <= new DateTime(last).Date) return;
        // Stored before the request goes out, so another call on the same day sends nothing, even
        // if this request fails.
        Preferences.SetText(PreferenceKeys.LastCountedDay, now.Ticks.ToString());
        Async.Api.Run(Post("dau", new Dictionary<string, string>
        {
            ["id"] = "kq",
            ["version"] = GameConsts.VERSION,
            ["platform"] = Platform,
            ["ad_id"] = advertisingId,
            ["device_country"] = localCountryCode,
            ["device_lang"] = DeviceLanguage.Code,
            ["new_user"] = isNewUser ? "true" : "false",
            ["meta"] = ServiceKey,
        }, "LogDAUForChina error: "));
    }

    private static string ServiceKey => Settings.Secret("RegionalLogKey") ?? "";

    private IEnumerator LoadRegion(string url, bool isLocal)
    {
        LogV2.Log(LogV2Type.LOG_CONFIG, "LoadChinaConfig: " + url);
        var started = Stage.Frame.Time.RealNow;
        var copy = LazyConfigLoader.GetLocalFileName(url, "region");
        fetchCompleteOK = false;
        string? text;
        if (isLocal)
        {
            text = FileUtilities.LoadFile(copy) is { } file ? Encoding.UTF8.GetString(file) : null;
        }
        else
        {
            using var request = WebRequest.Get(url).Send();
            yield return request;
            text = request.Error == null ? request.Text : null;
        }

        var seconds = (Stage.Frame.Time.RealNow - started).ToString("0.###");
        // A failed request, a missing copy and unreadable text all end here: the live
        // configuration stays as it was and fetchCompleteOK stays false.
        if (JsonMapper.ReadOr<GameConfigFirebase?>(text, static () => null) is not { } live)
        {
            LogV2.LogError("LoadChinaConfig error: nothing to read");
            LogEventChina("load_config_error", "load_time", seconds);
            yield break;
        }
        ConfigManager.Instance.configsFrb = live;
        // A local copy does not count as a fetch, so it leaves new players out of A/B tests.
        fetchCompleteOK = !isLocal;
        // Saved only after the text was read successfully, so a broken download cannot replace a
        // good copy.
        if (!isLocal) FileUtilities.SaveFile(Encoding.UTF8.GetBytes(text!), copy);
        LogEventChina(isLocal ? "load_config_local_success" : "load_config_remote_success", "load_time", seconds);
    }

    private static IEnumerator Post(string path, Dictionary<string, string> fields, string error)
    {
        yield return null;
        // The path is appended without a slash, so the setting must end with its own.
        using var request = WebRequest.PostForm(Settings.Get("RegionalLogUrl", "") + path, fields).WithPatience(LogPatience).Send();
        yield return request;
        if (request.Error != null) LogV2.LogError(error + request.Error);
    }
}

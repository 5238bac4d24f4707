using System.Globalization;

namespace Game.Analytics;

/// <summary>The gate to the analytics service: lets the chosen events through, as text, once the service is ready.</summary>
public sealed partial class MyFireBaseAnalytic : MonoSingleton<MyFireBaseAnalytic>
{
    private static readonly HashSet<string> whitelist =
    [
        "first_open", "user_engagement", "ad_impression", "ad_impression_zel",
        "fullads_request", "fullads_request_success", "fullads_request_failed", "fullads_show_ready", "fullads_show_notready",
        "fullads_show", "fullads_show_failed", "fullads_click", "fullads_finish",
        "videoads_show_ready", "videoads_show_notready", "videoads_show", "videoads_show_failed", "videoads_click", "videoads_finish",
        "bannerads_request", "bannerads_request_success", "bannerads_request_failed", "bannerads_ready", "bannerads_show",
        "bannerads_imp", "bannerads_click",
        "song_click", "song_ap", "song_start", "song_fail", "song_revive_impression", "song_revive", "song_result", "song_end",
        "song_endless_mode", "song_unlock", "me_start", "me_result",
    ];

    /// <summary>The name as the service takes it: no blanks around it, and underscores for blanks and hyphens within.</summary>
    public static string ValidateFirebaseName(string text) => text.Trim().Replace(' ', '_').Replace('-', '_');

    public void LogNormalDic(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        if (whitelist.Contains(name))
            Send(name, parameters.ToDictionary(static entry => ValidateFirebaseName(entry.Key), static entry => (object)AsText(entry.Value)));
    }

    /// <summary>An event with up to two values; an empty key or value leaves out itself and what follows.</summary>
    public void LogNormal(string name, string key, string value, string key2, string value2)
    {
        if (!whitelist.Contains(name)) return;
        var parameters = new Dictionary<string, object>(2);
        if (key.Length > 0 && value.Length > 0)
        {
            parameters[ValidateFirebaseName(key)] = value;
            if (key2.Length > 0 && value2.Length > 0) parameters[ValidateFirebaseName(key2)] = value2;
        }
        Send(name, parameters);
    }

    private static string AsText(object? value) => value switch
    {
        null => "null",
        IFormattable number => Text(number),
        _ => value.ToString() ?? "null",
    };

    private static string Text(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);
}

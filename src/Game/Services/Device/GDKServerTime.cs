using System.Collections;
using System.Globalization;
using System.Text.Json;
using Stage.Frame;
using Stage.Storage;
using Stage.Web;

namespace Game.Services;

/// <summary>
/// A clock that the player cannot set: the time of a server, carried on by this machine's. Servers are asked in turn, with growing
/// pauses, until one answers; their addresses are the settings "TimeApiUrl" and "TimePageUrl".
/// </summary>
public sealed class GDKServerTime
{
    private const double MAX_WAIT_TIME = 60;
    private const string Mark = "id=\"serverTimeStamp\" value=\"";

    private readonly List<(string Url, Func<string, DateTime?> Read)> providers = [];
    private DateTime? serverTime;
    private double timeSinceFetchServerTime;
    private int retryCount;

    public GDKServerTime()
    {
        Add("TimeApiUrl", ReadJson);
        Add("TimePageUrl", ReadPage);
    }

    /// <summary>The time now, in UTC; none before a server answered.</summary>
    public DateTime? GetTime()
    {
        GDKUtils.ThrowIf(ZelGDK.Config is not { enableServerTime: true }, "ServerTime is disabled, Please enable it in the ZelGDKConfig");
        return serverTime?.AddSeconds(Time.RealNow - timeSinceFetchServerTime);
    }

    /// <summary>Asks one server and calls back with its time, or none. After a failure the next are asked without a callback.</summary>
    public void UpdateTime(Action<DateTime?>? callback = null)
    {
        if (providers.Count == 0)
            GDKUtils.SafeInvoke(callback, null);
        else
            GDKUtils.StartKitRoutine(Ask(providers[retryCount % providers.Count], callback));
    }

    internal static DateTime? ReadJson(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return json.RootElement.GetProperty("datetime").GetDateTimeOffset().UtcDateTime;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            GDKDebug.LogWarning("Error parsing time data: " + e.Message);
            return null;
        }
    }

    internal static DateTime? ReadPage(string text)
    {
        var start = text.IndexOf(Mark, StringComparison.Ordinal) + Mark.Length;
        var length = start < Mark.Length ? -1 : text.AsSpan(start).IndexOfAny('"', '.');
        if (length >= 0 && long.TryParse(text.AsSpan(start, length), CultureInfo.InvariantCulture, out var milliseconds)
            && milliseconds >= 0 && milliseconds <= DateTimeOffset.MaxValue.ToUnixTimeMilliseconds())
            return DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).UtcDateTime;
        GDKDebug.LogWarning("Error parsing WorldTimeServer data");
        return null;
    }

    private void Add(string setting, Func<string, DateTime?> read)
    {
        if (Settings.Get(setting) is { Length: > 0 } url)
            providers.Add((url, read));
    }

    private IEnumerator Ask((string Url, Func<string, DateTime?> Read) provider, Action<DateTime?>? callback)
    {
        using var request = WebRequest.Get(provider.Url).Send();
        yield return request;
        var found = request.Error == null ? provider.Read(request.Text) : null;
        if (found != null)
        {
            serverTime = found;
            timeSinceFetchServerTime = Time.RealNow;
        }
        GDKUtils.SafeInvoke(callback, found);
        if (found != null)
            yield break;
        // The first round goes from one to the next at once.
        var round = ++retryCount - providers.Count;
        GDKUtils.DelayCall(round < 0 ? 0 : (float)Math.Min(Math.Pow(2, round + 1), MAX_WAIT_TIME), () => UpdateTime());
    }
}

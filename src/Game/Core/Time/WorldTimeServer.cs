using Stage.Storage;

namespace Game.Core;

/// <summary>Answers with a web page in which a hidden field holds the milliseconds since 1970.</summary>
public sealed class WorldTimeServer() : GetTimeAPI(Settings.Get("TimePageUrl"))
{
    private const string mark = "id=\"serverTimeStamp\" value=\"";

    /// <summary>Some thousand years in milliseconds; beyond, there is no date to tell.</summary>
    private const long longest = 60_000_000_000_000;

    public override DateTime HandleResponse(string response)
    {
        var start = response.IndexOf(mark, StringComparison.Ordinal) + mark.Length;
        if (start < mark.Length)
            return DateTime.Now;

        var length = response.AsSpan(start).IndexOfAny('"', '.');
        return length >= 0 && long.TryParse(response.AsSpan(start, length), out var milliseconds) && Math.Abs(milliseconds) <= longest
            ? DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).LocalDateTime
            : DateTime.Now;
    }
}

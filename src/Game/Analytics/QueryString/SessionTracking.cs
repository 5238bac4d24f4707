using System.Globalization;
using System.Text;
using Stage.Storage;

namespace Game.Analytics.QueryString;

/// <summary>When the player came and went. The last session is kept in a file until it was reported, with what the device was like.</summary>
public sealed class SessionTracking
{
    private const string BASENAME = "ZelAnalytics_Session.dat";

    private double _startTime, _endTime;

    public SessionTracking()
    {
        if (Encoding.UTF8.GetString(SafeFile.Read(File) ?? []).Split('\n') is not [var start, var end, .. var rest]) return;
        (_startTime, _endTime) = (Read(start), Read(end));
        MetricString = rest.FirstOrDefault("");

        static double Read(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time : 0;
    }

    /// <summary>As JSON.</summary>
    public string MetricString { get; private set; } = "";

    /// <summary>Shorter ones are none.</summary>
    public bool HasSession => _endTime - _startTime > 1;

    private static string File => FileUtilities.GetWritablePath(BASENAME);

    private static double Now => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() / 1000d;

    /// <summary>A new one begins. That before it was reported, and is not reported again if the game is killed now.</summary>
    public void Resume(string metrics)
    {
        (_startTime, _endTime, MetricString) = (Now, 0, metrics);
        FileUtilities.DeleteFile(BASENAME);
    }

    public void Suspend()
    {
        _endTime = Now;
        SafeFile.Write(File, Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{_startTime}\n{_endTime}\n{MetricString}\n")));
    }

    public string JSONSerialize() => $"{{\"_start\":{(long)_startTime},\"_end\":{(long)_endTime}}}";
}

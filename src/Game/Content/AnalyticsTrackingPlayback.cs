using Game.Analytics;

namespace Game.Content;

/// <summary>Reports the playback of songs to those who own their rights.</summary>
public static class AnalyticsTrackingPlayback
{
    public static void Log_Session_Start(Session session, string reason) => Log(session, "playback_start", "reason", reason);

    public static void Log_Session_End(Session session, string reason) => Log(session, "playback_end", "reason", reason);

    public static void Log_ThresholdHit(Session session, int milliseconds) => Log(session, "playback_threshold", "threshold", milliseconds);

    internal static void Log(Session session, string name, string key, object value) =>
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name, "session", session.Id, "content", session.ContentAddress,
            "position", session.Position, "start", session.StartOffset, "song_name", session.SongName, key, value);
}

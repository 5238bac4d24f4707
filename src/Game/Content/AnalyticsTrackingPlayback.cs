namespace Game.Content;

/// <summary>Reports the playback of songs to those who own their rights.</summary>
public static class AnalyticsTrackingPlayback
{
    public static void Log_Session_Start(Session session, string startType) => Log(session, "start", "start_type", startType);

    public static void Log_Session_End(Session session, string reason) => Log(session, "end", "end_reason", reason);

    public static void Log_SessionPause(Session session, string reason) => Log(session, "pause", "pause_reason", reason);

    public static void Log_SessionResume(Session session, string reason) => Log(session, "resume", "resume_reason", reason);

    public static void Log_ThresholdHit(Session session, int milliseconds) => Log(session, "threshold_hit", "threshold_level", milliseconds);

    private static void Log(Session session, string what, string key, object value) =>
        Usage.Report("content_playback_session_" + what, "playback_session_GUID", session.GUID,
            "content_URL", session.ContentUrl, "playback_position", session.PlaybackPosition, "playback_start_offset", session.PlaybackOffset,
            "song_name", session.SongName, key, value);
}

using Stage.Sound;

namespace Game.Content;

/// <summary>Follows how much of one song is listened to, for those who own its rights.</summary>
public sealed class Session(string troveId, string contentUrl, string songName, AudioSource? source, double startTime, double length)
{
    /// <summary>Milliseconds of listening that are reported as they are reached.</summary>
    private static readonly int[] thresholds = [15_000];

    private double playbackPosition;

    public string GUID { get; } = Guid.NewGuid().ToString();

    public string TroveId { get; } = troveId;

    public string ContentUrl { get; } = contentUrl;

    public string SongName { get; } = songName;

    /// <summary>Where in the recording it began, in milliseconds.</summary>
    public int PlaybackOffset { get; } = (int)(startTime * 1000);

    /// <summary>How far it has come, in milliseconds.</summary>
    public int PlaybackPosition => (int)(playbackPosition * 1000);

    public AudioSource? Source { get; } = source;

    /// <summary>In seconds.</summary>
    public double Length { get; } = length;

    /// <summary>How many thresholds were reported.</summary>
    public int ThresholdIndex { get; set; }

    public void Refresh()
    {
        if (Source is { IsPlaying: true }) playbackPosition = Source.Time;
    }

    /// <summary>Call it in each frame of play.</summary>
    public void CalculateThresholdHit()
    {
        Refresh();
        if (ThresholdIndex >= thresholds.Length || PlaybackPosition < 1000 || PlaybackPosition - PlaybackOffset < thresholds[ThresholdIndex]) return;
        AnalyticsTrackingPlayback.Log_ThresholdHit(this, thresholds[ThresholdIndex++]);
    }

    public void Start(string reason) => AnalyticsTrackingPlayback.Log_Session_Start(this, reason);

    public void Pause(string reason) => AnalyticsTrackingPlayback.Log_SessionPause(this, reason);

    public void Resume(string reason) => AnalyticsTrackingPlayback.Log_SessionResume(this, reason);

    public void Stop(string reason) => AnalyticsTrackingPlayback.Log_Session_End(this, reason);
}

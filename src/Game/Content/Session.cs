using Stage.Sound;

namespace Game.Content;

/// <summary>Follows how much of one song is listened to, for those who own its rights.</summary>
public sealed class Session(string contentId, string contentAddress, string songName, AudioSource? source, double startOffset, double length)
{
    public readonly AudioSource? source = source;

    public string Id { get; } = Guid.NewGuid().ToString();

    public string ContentId { get; } = contentId;

    public string ContentAddress { get; } = contentAddress;

    public string SongName { get; } = songName;

    public double StartOffset { get; } = startOffset;

    public double Length { get; } = length;

    /// <summary>Seconds of the recording.</summary>
    public double Position { get; private set; } = startOffset;

    /// <summary>The next threshold to report.</summary>
    public int ThresholdIndex { get; set; }

    public void Refresh()
    {
        if (source is { IsPlaying: true }) Position = source.Time;
    }

    public void Pause(string reason) => AnalyticsTrackingPlayback.Log(this, "playback_pause", "reason", reason);

    public void Resume(string reason) => AnalyticsTrackingPlayback.Log(this, "playback_resume", "reason", reason);

    public void Stop(string reason) => AnalyticsTrackingPlayback.Log_Session_End(this, reason);
}

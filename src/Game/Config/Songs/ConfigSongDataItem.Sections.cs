namespace Game.Config;

// The sections of a song: where each starts, and how fast it plays.
public partial class ConfigSongDataItem
{
    private List<float>? songTrackClip;
    private List<float>? songTrackSpeed;
    private List<float>? songTrackClipScaled;
    private bool autoSongTrackClip;

    /// <summary>Section starts in seconds of the recording.</summary>
    public List<float> SongTrackClip => songTrackClip ??= TextList.Floats(str_SongClip);

    /// <summary>The speed factor of each section.</summary>
    public List<float> SongTrackSpeed => songTrackSpeed ??= TextList.Floats(str_SongSpeed);

    /// <summary>Section starts on the time line of the song as it is played, with its speeds.</summary>
    public List<float> SongTrackClipScaled
    {
        get
        {
            if (songTrackClipScaled == null) UpdateSongTrackScale();
            return songTrackClipScaled!;
        }
    }

    /// <summary>The sections were cut by the length of the song, not written by hand.</summary>
    public bool IsAutoSongTrackClip => autoSongTrackClip;

    /// <summary>The chart's time unit in seconds.</summary>
    public float NoteTimeUnit => noteTimeUnit / 1000;

    public float GetGameSpeedIncrease() => gameSpeedIncrease;

    public float GetDistanceBySecond() => beginDistanceBySecond;

    /// <summary>The speed of the n-th section since the start, counted on over every round of the song.</summary>
    public float GetSpeedinGameTrack(int track)
    {
        var clips = SongTrackClip.Count;
        return gameSpeedBegin + gameSpeedIncrease * (clips == 0 ? 0 : track / clips);
    }

    public void UpdateSongTrackClip(string text)
    {
        str_SongClip = text;
        songTrackClip = TextList.Floats(text);
        songTrackClipScaled = null;
    }

    public void UpdateSongSpeed(string text)
    {
        str_SongSpeed = text;
        songTrackSpeed = TextList.Floats(text);
        songTrackClipScaled = null;
    }

    /// <summary>Cuts a song of this many seconds into three sections.</summary>
    public void UpdateSongTrackClip(float duration)
    {
        songTrackClip = [0, 0.3f * duration, 0.6f * duration];
        autoSongTrackClip = true;
        UpdateSongTrackScale();
    }

    public void UpdateSongTrackScale()
    {
        var clips = SongTrackClip;
        var speeds = SongTrackSpeed;
        var scaled = new List<float>(speeds.Count);
        songTrackClipScaled = scaled;
        if (clips.Count == 0 || speeds.Count == 0) return;

        var last = clips.Count - 1;
        scaled.Add(clips[0]);
        for (var i = 1; i < speeds.Count; i++)
            scaled.Add(scaled[i - 1] + (clips[Math.Min(i, last)] - clips[Math.Min(i - 1, last)]) / speeds[i - 1]);
    }
}

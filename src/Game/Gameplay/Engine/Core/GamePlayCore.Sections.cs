using System.Globalization;
using Game.Charts;
using Game.Profile;

namespace Game.Gameplay.Engine;

// How fast the lanes run: the song's own speed, its sections and changes of tempo.
public sealed partial class GamePlayCore
{
    /// <summary>What the speeds of old song records are measured in.</summary>
    private const float oldReferenceSpeed = 1900;

    public float speedBegin = 1.03125f;
    public float currentCameraSpeed = 1.03125f;
    public List<(float time, float speed)>? speedTempo;

    private readonly ScrollMap scroll = new();
    private readonly List<float> trackDuration = [], trackDurationScaled = [], speedTracks = [];
    private string strTrackDuration = "", strTrackScale = "", TUT_strTrackDuration = "", TUT_strTrackScale = "";
    private int speedByTempoIdx;
    private bool areTracksRead;

    /// <summary>Where every moment of the song lies on the lanes.</summary>
    public ScrollMap Scroll => scroll;

    /// <summary>When the sections start.</summary>
    public IReadOnlyList<float> TrackDuration => Tracks(trackDuration);

    /// <summary>When they start once each is played at its own speed.</summary>
    public IReadOnlyList<float> TrackDurationScaled => Tracks(trackDurationScaled);

    public IReadOnlyList<float> SpeedTracks => Tracks(speedTracks);

    /// <param name="speed">The speed in an old song record; newer ones bring their own.</param>
    public void SetBeginSpeed(float speed)
    {
        var song = IsInPhasedTutorial && PlayerDataService.Instance.Tutorial2Step <= 1 ? tutSongData : ChartedSong;
        speedTempo = song?.speedByTempo;
        speedByTempoIdx = 0;
        if (speedTempo is { Count: > 0 })
        {
            speedByTempoIdx = 1;
            speedBegin = speedTempo[0].speed;
        }
        else if (song is { speedByHarvex: > 0 })
        {
            speedBegin = song.speedByHarvex;
        }
        else
        {
            speedBegin = tileSizeY * 4 * (speed / oldReferenceSpeed);
            LogV2.Log($"CalculateSpeed: {speedBegin}, tileSizeY: {tileSizeY}");
        }
        currentCameraSpeed = speedBegin;
    }

    /// <summary>The section that runs at a moment of play.</summary>
    public int GetCurrentTrackIndex(double time)
    {
        var starts = TrackDurationScaled;
        for (var i = starts.Count - 1; i > 0; i--)
            if (time >= starts[i]) return i;
        return 0;
    }

    /// <summary>The same, but a section's very first moment still counts to the one before.</summary>
    public int GetTrackIndexBaseOnTime(double time)
    {
        var starts = TrackDurationScaled;
        for (var i = starts.Count - 1; i > 0; i--)
            if (starts[i] < time) return i;
        return 0;
    }

    public float GetCameraSpeed(float beginSpeed, float time) => GetCameraSpeedWithScale(beginSpeed, time, CurrentScale);

    public float GetCameraSpeedWithScale(float beginSpeed, float time, float scale) =>
        SectionSpeed(GetCurrentTrackIndex(time)) * beginSpeed * scale;

    public float GetCorrectSpeedByNoteTime(float noteTime)
    {
        if (speedTempo == null || speedByTempoIdx >= speedTempo.Count) return speedBegin;
        for (var i = speedTempo.Count - 1; i >= speedByTempoIdx; i--)
            if (speedTempo[i].time <= noteTime) return speedTempo[i].speed;
        return speedBegin;
    }

    /// <summary>A big tile is due or about to be, and the lanes wait for it.</summary>
    public bool IsItBigTile()
    {
        var time = playTime * CurrentScale;
        foreach (var note in curListNote ?? [])
        {
            if (note.type == NoteDataType.Big_Tile && time >= note.timeAppearScaleApplied - BIG_TILE_OFFSET
                && time < note.timeAppearScaleApplied + note.durationScaleApplied) return true;
        }
        return false;
    }

    /// <summary>Puts the sections on the time of this round and lays out the whole way.</summary>
    private void LayScroll()
    {
        ForgetTracks();
        ReadTracks();
        for (var i = 0; i < trackDuration.Count; i++) trackDuration[i] /= CurrentScale;
        for (var i = 0; i < trackDurationScaled.Count; i++) trackDurationScaled[i] /= CurrentScale;
        var speed = speedTempo is { Count: > 0 } ? speedTempo[0].speed : speedBegin;
        scroll.Build(speed, CurrentScale, trackDurationScaled, SectionSpeed, speedTempo, curListNote!);
        if (speedTempo is { Count: > 0 }) (speedBegin, speedByTempoIdx) = (speed, 1);
    }

    /// <summary>A section without a usable speed runs as the song does: at none the lanes would stand still for ever.</summary>
    private float SectionSpeed(int section)
    {
        var speeds = SpeedTracks;
        return speeds.Count > 0 && speeds[Math.Min(section, speeds.Count - 1)] is > 0 and var speed ? speed : 1;
    }

    private List<float> Tracks(List<float> list)
    {
        if (!areTracksRead) ReadTracks();
        return list;
    }

    private void ForgetTracks()
    {
        trackDuration.Clear();
        trackDurationScaled.Clear();
        speedTracks.Clear();
        areTracksRead = false;
    }

    private void ReadTracks()
    {
        areTracksRead = true;
        var isTutorial = IsInPhasedTutorial && PlayerDataService.Instance.Tutorial2Step <= 1;
        var starts = isTutorial ? TUT_strTrackDuration : strTrackDuration;
        if (!ReadNumbers(starts, trackDuration)) Usage.Report("dev_error", "info", $"trackDuration:{starts}:{Song?.songName}");
        ReadNumbers(isTutorial ? TUT_strTrackScale : strTrackScale, speedTracks);

        if (trackDuration.Count == 0 || speedTracks.Count == 0) return;
        trackDurationScaled.Add(trackDuration[0]);
        for (var i = 0; i + 1 < trackDuration.Count && i < speedTracks.Count; i++)
            trackDurationScaled.Add(trackDurationScaled[i] + (trackDuration[i + 1] - trackDuration[i]) / SectionSpeed(i));
    }

    /// <returns>Whether every piece was a number; the others count as 0.</returns>
    private static bool ReadNumbers(string text, List<float> numbers)
    {
        var isGood = true;
        if (text.Length == 0) return isGood;
        foreach (var piece in text.Split(';', ','))
        {
            isGood &= float.TryParse(piece, NumberStyles.Float, CultureInfo.InvariantCulture, out var number);
            numbers.Add(number);
        }
        return isGood;
    }
}

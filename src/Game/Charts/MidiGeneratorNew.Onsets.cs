/*
 * Turns the onsets of an analysis file, timed in seconds, into tiles with ticks, moods and lanes.
 * GenerateHarvex hands the file to ReadOnsets and reports the outcome through its callbacks.
 * ReadOnsets thins the onsets, derives the scroll speed and tick length from what is left, and
 * sets Context.TickPerTile before LayNotes, whose calls to Lengthen compare with it. Until
 * FollowPitch runs, laneIndex holds a pitch for all notes but the doubled pair, so nothing may
 * read it as a lane earlier.
 */
using Game.Charts.Onset;
using Game.Config;

namespace Game.Charts;

// Charts from an onset analysis: thins the onsets out and lays them on lanes that follow the melody.
public sealed partial class MidiGeneratorNew
{
    private const int TICKS_PER_BEAT = 96;
    private const int ONSET_NODE = 98;
    /// <summary>Seconds before which a song neither changes its mood nor has its loud moment.</summary>
    private const float INTRO = 15;
    /// <summary>
    /// Measured on the scale of ConvertToVelocity, so it is relative to the song: an onset must
    /// reach about 64% of the way from the weakest power to the strongest.
    /// </summary>
    private const int LOUD_MOMENT = 81;
    /// <summary>A stored time unit from here on is in milliseconds.</summary>
    private const float LONGEST_SPACING = 10;

    /// <summary>Builds the chart of an onset-analysis file and answers before returning, with the notes and the camera speed.</summary>
    /// <param name="song">Its sections count the star markers; it learns its tempo.</param>
    public void GenerateHarvex(byte[]? source, ConfigSongDataItem song, Action<float, List<NoteData>>? onProgress,
        Action<List<NoteData>, float> onComplete, Action<string> onError)
    {
        if (source == null)
        {
            onError("GenHarvex: data null");
            return;
        }

        List<NoteData> chart;
        float speed;
        try
        {
            (chart, speed) = ReadOnsets(new CadrixGenerator(source, true, GlobalKey.GetOnsetKey()), song);
            onProgress?.Invoke(1, chart);
        }
        catch (Exception e)
        {
            LogV2.LogException(e);
            onError("GenHarvex: exception: " + e.Message);
            return;
        }
        // Called outside the try, so that an exception thrown by the receiver is not reported
        // through onError as a failed chart.
        onComplete(chart, speed);
    }

    private (List<NoteData>, float) ReadOnsets(CadrixGenerator file, ConfigSongDataItem song)
    {
        var meta = file.SongMeta ?? throw new InvalidDataException("The file does not describe its song");
        song.songBPM = Context.BeatsPerMinute = meta.BPM;

        var taps = new TPMSettings(25, 300);
        // Thinning comes before the averages are updated, so the tap rate below describes the
        // onsets that remain.
        var onsets = Thin(new TPMControlDownbeat().GetTPMNotes(file, taps), song);
        taps.UpdateCalculatedTPMAndAVGTPM(onsets);
        taps.UpdateMaxMinEffectiveTPM();

        var segments = file.NovelSegmentData is { Count: > 0 } found ? found : throw new InvalidDataException("The file has no segments");
        // At this speed the two closest onsets lie one tile length apart; the song's own speed can
        // only raise it.
        var speed = SIZE_Y_TILE / SmallestGap(onsets);
        if (song.autoContentSpeed > speed) speed = song.autoContentSpeed;
        // Too short a song to measure counts as a fast one.
        var rate = taps.EffectiveAVG > 0 ? Math.Min(taps.EffectiveAVG, 150) : 150;
        var secondsPerTick = 60 / rate / TICKS_PER_BEAT;
        // The time one tile takes to pass, in ticks, times 1.75: at a rate of 150 a tick is 0.4 s
        // / 96, so a tile time of 0.21 s is 50.4 ticks and the limit 89. Longer notes are held.
        Context.TickPerTile = MathF.Ceiling(SIZE_Y_TILE / speed / secondsPerTick * 1.75f);

        var chart = LayNotes(onsets, segments, speed, secondsPerTick);
        Context.MoodMap = [.. moodMapNew.Select(entry => (entry.Key, entry.Value))];
        Context.CheckOverlappedNotes = false;
        FollowPitch(chart);
        FreeRepeatedLanes(chart);

        chart[^1].isLastNote = true;
        chart[0].noteOrder = 0;
        if (chart.Count > 1 && IsDual(chart[0])) chart[1].noteOrder = 0;
        GenerateNoteEvent(chart, song);
        return (chart, speed);
    }

    /// <summary>Drops onsets that come too soon after the one before, or after the start.</summary>
    private List<Onset.NoteData> Thin(List<Onset.NoteData> onsets, ConfigSongDataItem song)
    {
        var spacing = song.noteTimeUnit == 0 ? options.MinimumSpacing : song.noteTimeUnit >= LONGEST_SPACING ? song.NoteTimeUnit : song.noteTimeUnit;
        var last = 0f;
        // The distance counts from the last onset kept, not the last one seen: with a spacing of
        // 0.2, onsets at 1.0, 1.15 and 1.25 lose only the middle one.
        return onsets.FindAll(onset =>
        {
            if (onset.Time - last < spacing) return false;
            last = onset.Time;
            return true;
        });
    }

    private static float SmallestGap(List<Onset.NoteData> onsets)
    {
        if (onsets.Count < 2) throw new InvalidDataException("The file holds fewer than two notes far enough apart");
        var smallest = onsets[1].Time - onsets[0].Time;
        for (var i = 2; i < onsets.Count; i++)
            if (onsets[i].Time - onsets[i - 1].Time is > 0 and var gap && gap < smallest) smallest = gap;
        return smallest;
    }

    /// <summary>Finds the short, overlapping and unimportant onsets between the first and the last.</summary>
    private static HashSet<int> FindSkipped(List<Onset.NoteData> onsets)
    {
        var skipped = new HashSet<int>();
        var end = 0f;
        for (var k = 1; k < onsets.Count - 1; k++)
        {
            var onset = onsets[k];
            var overlapsNext = onset.Time + onset.Duration > onsets[k + 1].Time + 0.1f && onset.Duration < 0.45f;
            // An onset at 2.0 lasting 0.3 s overlaps one at 2.15 by more than 0.1 s: it goes here
            // if its priority is 2 or more, otherwise it is left to the second pass.
            if ((onset.Time < end - 0.1f && onset.Priority > 1) || onset.Duration < 0.15f || (overlapsNext && onset.Priority >= 2)) skipped.Add(k);
            else end = onset.Time + onset.Duration;
        }

        end = 0;
        // The second pass tests without regard to priority, but spares an onset whose successor is
        // already skipped.
        for (var k = 1; k < onsets.Count - 1; k++)
        {
            var onset = onsets[k];
            if (skipped.Contains(k) || skipped.Contains(k + 1)) end = onset.Time + onset.Duration;
            else if (onset.Time < end - 0.1f || onset.Duration < 0.15f
                || (onset.Time + onset.Duration > onsets[k + 1].Time + 0.1f && onset.Duration < 0.45f)) skipped.Add(k);
        }
        return skipped;
    }

    /// <summary>Spreads values over the loudness scale of MIDI, 0 to 127.</summary>
    private static int[] ConvertToVelocity(IEnumerable<float> source)
    {
        var values = source.ToArray();
        float min = values.Min(), range = values.Max() - min;
        // Scales between the song's own extremes and cuts off fractions: 0, 0.5 and 1 give 0, 63
        // and 127. Equal values all give 0, which also avoids dividing by zero.
        return Array.ConvertAll(values, value => range > 0 ? (int)((value - min) / range * 127) : 0);
    }

    /// <summary>The one moment of the song that is doubled: the first loud onset in a new segment after the intro; -1 when there is none.</summary>
    private static int FindLoudMoment(List<Onset.NoteData> onsets, HashSet<int> skipped, List<NovelSegmentData> segments)
    {
        var loudness = ConvertToVelocity(onsets.Select(onset => onset.Power));
        var segment = 0;
        for (var i = 1; i < onsets.Count; i++)
        {
            if (skipped.Contains(i) || onsets[i].Time <= INTRO || onsets[i].Time <= segments[segment].Time) continue;
            if (loudness[i] >= LOUD_MOMENT) return i;
            // A segment gets one try: if its onset is too quiet, the search waits for the next
            // segment. In the last one, every further onset is tried.
            if (segment < segments.Count - 1) segment++;
        }
        return -1;
    }

    private List<NoteData> LayNotes(List<Onset.NoteData> onsets, List<NovelSegmentData> segments, float speed, float secondsPerTick)
    {
        var skipped = FindSkipped(onsets);
        var loudMoment = FindLoudMoment(onsets, skipped, segments);
        var arousal = ConvertToVelocity(segments.Select(segment => segment.Arousal));
        // With a tile time of 0.2 s this is 0.08 s.
        var mergeWindow = 0.4f * SIZE_Y_TILE / speed;

        var chart = new List<NoteData>();
        var moodTicks = new HashSet<int>();
        var segment = 0;
        var last = 0f;
        for (var i = 0; i < onsets.Count; i++)
        {
            if (skipped.Contains(i)) continue;

            var onset = onsets[i];
            var note = new NoteData
            {
                nodeID = ONSET_NODE, indexTrack = 1, laneIndex = onset.Midi, noteOrder = i, forceLanePos = true,
                timeAppear = onset.Time, timeAppearScaleApplied = onset.Time, midiTimeOn = (int)(onset.Time / secondsPerTick),
            };
            Lengthen(note, onset.Duration, secondsPerTick);

            // An onset enters one segment at most; where several have already begun, the following
            // onsets take them in order.
            if (segment < segments.Count && onset.Time > INTRO && onset.Time >= segments[segment].Time)
            {
                if (moodTicks.Add(note.midiTimeOn))
                    moodMapNew[note.timeAppearScaleApplied - 0.5f * note.durationScaleApplied] = arousal[segment++] switch { <= 59 => 1, <= 79 => 2, <= 99 => 3, _ => 4 };
                else LogV2.LogError("notegenerator", "duplicate signal moodchange");
            }

            if (i == loudMoment)
            {
                // FollowPitch leaves duals where they are, so the pitch must become a real lane
                // here, before Opposite reads it.
                note.laneIndex = Wrap(note.laneIndex);
                note.type = note.duration > 0 ? NoteDataType.Dual_Multi : NoteDataType.Dual_Single;
                var copy = note.Clone();
                copy.laneIndex = Opposite(note.laneIndex);
                chart.Add(note);
                chart.Add(copy);
                last = onset.Time;
            }
            else if (chart.Count == 0 || onset.Time > last + mergeWindow)
            {
                chart.Add(note);
                last = onset.Time;
            }
            else
            {
                // Too close for a tile of its own: the one before sounds on, and with it its double.
                Lengthen(chart[^1], onset.Duration, secondsPerTick);
                if (IsDual(chart[^1])) Lengthen(chart[^2], onset.Duration, secondsPerTick);
            }
        }
        return chart;
    }

    /// <summary>
    /// Adds to the length and works out ticks and type afresh, so a tap can become held: with a
    /// limit of 89 ticks at 240 a second, 0.3 s is 72 ticks, and 0.1 s more makes 96. A dual stays
    /// a dual.
    /// </summary>
    private void Lengthen(NoteData note, float seconds, float secondsPerTick)
    {
        note.realDuration += seconds;
        note.midiDuration = (int)MathF.Round(note.realDuration / secondsPerTick);
        Hold(note, note.midiDuration > Context.TickPerTile ? note.realDuration : 0);
        note.type = (IsDual(note), note.duration > 0) switch
        {
            (true, true) => NoteDataType.Dual_Multi,
            (true, false) => NoteDataType.Dual_Single,
            (false, true) => NoteDataType.Multi,
            (false, false) => NoteDataType.Single,
        };
    }

    private static bool IsDual(NoteData note) => note.type is NoteDataType.Dual_Single or NoteDataType.Dual_Multi;
}

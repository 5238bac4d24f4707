namespace Game.Charts;

// Turns the notes of a musicalization file, one tile each, into the tile kinds that the player meets.
public sealed partial class MidiGeneratorNew
{
    /// <summary>How far apart, in ticks, two notes may lie and still follow one another without a gap.</summary>
    private const int REPEAT_TOLERANCE = 4;
    /// <summary>The ticks by which a neighbour must overlap a long note to continue it as a slide.</summary>
    private const int SLIDE_OVERLAP = 6;
    private const int SLIDE_PITCH_RANGE = 3;
    private const int LOUD = 100;
    private const int LOUDEST = 127;

    /// <summary>Notes whose kind another note already decided.</summary>
    private readonly HashSet<NoteData> handled = [];
    /// <summary>The second notes of dual tiles, each at the place of its first.</summary>
    private NoteData?[] doubles = [];
    /// <summary>The notes that continue the long note in hand.</summary>
    private readonly List<NoteData> neighbours = [];
    private bool madeSlide, madeCompanion, madeBigTile;

    /// <summary>Makes the chart that is played of one that is sorted by tick.</summary>
    private List<NoteData> GenerateGameModeME(List<NoteData> chart)
    {
        doubles = new NoteData?[chart.Count];
        for (var i = 0; i < chart.Count; i++)
        {
            var note = chart[i];
            if (note.excludeFromRendering || handled.Contains(note)) continue;

            if (IsRepeat(chart, i))
            {
                i = FoldRepeats(chart, i);
                continue;
            }

            var end = note.midiTimeOn + note.midiDuration;
            if (note.type == NoteDataType.Multi && GatherSlide(chart, i, ref end))
            {
                if (!options.SliderTile)
                {
                    MakeChain(note);
                    continue;
                }
                MakeSlide(note);
            }

            if (note.nodeID is >= NOTE_SUPPORT and < NOTE_SUPPORT + LANES && !OpenCompanionStretch(chart, note, end)) continue;

            if (note.velocity is >= LOUD and < LOUDEST) doubles[i] = MakeDual(note);
        }

        Context.MusicTutorial =
            madeSlide && (options.TutorialsShown & 1) == 0 ? 1 :
            madeCompanion && (options.TutorialsShown & 2) == 0 ? 2 :
            madeBigTile && (options.TutorialsShown & 4) == 0 ? 3 : 0;

        var played = new List<NoteData>(chart.Count * 2);
        for (var i = 0; i < chart.Count; i++)
        {
            if (doubles[i] is { } second) played.Add(second);
            if (!chart[i].excludeFromRendering) played.Add(chart[i]);
        }
        return played;
    }

    /// <summary>Marks a note that became part of another tile: it leaves the chart at the end.</summary>
    private static void Drop(NoteData note) => note.excludeFromRendering = true;

    private bool IsShort(NoteData note) => note.midiDuration <= 0.8f * Context.TickPerTile;

    /// <summary>A short note that the same pitch follows without a gap.</summary>
    private bool IsRepeat(List<NoteData> chart, int i)
    {
        var note = chart[i];
        return i + 1 < chart.Count && IsShort(note) && chart[i + 1].nodeID == note.nodeID
            && Math.Abs(chart[i + 1].midiTimeOn - (note.midiTimeOn + note.midiDuration)) <= REPEAT_TOLERANCE;
    }

    /// <summary>Makes one tile of a run of repeated notes, by loudness, and returns the place of the run's last note.</summary>
    private int FoldRepeats(List<NoteData> chart, int i)
    {
        var note = chart[i];
        if (note.velocity < LOUD)
        {
            Drop(note);
            return i;
        }

        var taps = 0;
        while (i + 1 < chart.Count && chart[i + 1].nodeID == note.nodeID && IsShort(chart[i + 1]))
        {
            Drop(chart[++i]);
            taps++;
        }
        if (taps == 0)
        {
            Drop(note);
            return i;
        }

        ExtendTo(note, chart[i]);
        if (note.velocity == LOUDEST && options.BigTile)
        {
            note.type = NoteDataType.Big_Tile;
            note.laneIndex = 1;
            note.forceLanePos = true;
            note.numberOfTap = taps;
            madeBigTile = true;
        }
        else
        {
            note.type = options.LongDotTile ? NoteDataType.Multi_Sfx : NoteDataType.Multi;
        }
        return i;
    }

    private static void ExtendTo(NoteData note, NoteData last)
    {
        note.midiDuration = last.midiTimeOn + last.midiDuration - note.midiTimeOn;
        Hold(note, last.timeAppear + last.realDuration - note.timeAppear);
    }

    private static void Hold(NoteData note, float duration)
    {
        note.duration = duration;
        note.durationScaleApplied = duration / note.speedBegin;
    }

    /// <summary>The notes of close pitch that overlap one another from this one on; end becomes the end of the last.</summary>
    private bool GatherSlide(List<NoteData> chart, int i, ref int end)
    {
        neighbours.Clear();
        for (var j = i + 1; j < chart.Count && end - chart[j].midiTimeOn >= SLIDE_OVERLAP; j++)
        {
            if (Math.Abs(chart[j].nodeID - chart[i].nodeID) > SLIDE_PITCH_RANGE) continue;
            neighbours.Add(chart[j]);
            end = chart[j].midiTimeOn + chart[j].midiDuration;
        }
        return neighbours.Count > 0;
    }

    private void MakeSlide(NoteData note)
    {
        note.segmentLane = new(neighbours.Count);
        note.segmentMidi = new(neighbours.Count);
        note.segmentDurationScaled = new(neighbours.Count);
        var (from, fromTick) = (note.timeAppear, note.midiTimeOn);
        for (var k = 0; k < neighbours.Count; k++)
        {
            // A segment reaches to the start of the next neighbour, the last one to its own end.
            var isLast = k == neighbours.Count - 1;
            var lane = neighbours[k];
            var next = isLast ? lane : neighbours[k + 1];
            var until = isLast ? lane.timeAppear + lane.realDuration : next.timeAppear;
            var untilTick = isLast ? lane.midiTimeOn + lane.midiDuration : next.midiTimeOn;

            note.segmentLane.Add(lane.laneIndex);
            note.segmentDurationScaled.Add((until - from) / note.speedBegin);
            note.segmentMidi.Add(untilTick - fromTick);
            (from, fromTick) = (until, untilTick);
            Drop(lane);
        }
        ExtendTo(note, neighbours[^1]);
        note.type = NoteDataType.Slide;
        note.laneSlider = neighbours[^1].laneIndex;
        madeSlide = true;
    }

    /// <summary>Opens a stretch in which the support note goes along with the main notes. False when the support note leaves the chart.</summary>
    private bool OpenCompanionStretch(List<NoteData> chart, NoteData note, int end)
    {
        var found = false;
        for (var i = FirstAt(chart, note.midiTimeOn); i < chart.Count && chart[i].midiTimeOn < end; i++)
        {
            if (doubles[i] is { } second) Join(second);
            if (chart[i].nodeID >= NOTE_MAIN) Join(chart[i]);
        }
        if (!found) return true;

        if (!options.CompanionTile)
        {
            Drop(note);
            return false;
        }
        note.inCompanionPhase = true;
        note.forceLanePos = true;
        note.velocity = Math.Min(note.velocity, LOUD - 1);
        madeCompanion = true;
        return true;

        void Join(NoteData main)
        {
            found = true;
            main.forceLanePos = true;
            if (options.CompanionTile)
            {
                main.inCompanionPhase = true;
                main.velocity = Math.Min(main.velocity, LOUD - 1);
            }
            else
            {
                handled.Add(main);
            }
        }
    }

    private static int FirstAt(List<NoteData> chart, int tick)
    {
        int low = 0, high = chart.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (chart[middle].midiTimeOn < tick) low = middle + 1;
            else high = middle;
        }
        return low;
    }

    /// <summary>Doubles a loud note onto the opposite lane; null when its kind has no double.</summary>
    private NoteData? MakeDual(NoteData note)
    {
        if (!options.Intensity && note.type != NoteDataType.Slide) return null;

        NoteDataType? dual = note.type switch
        {
            NoteDataType.Single => NoteDataType.Dual_Single,
            NoteDataType.Multi => NoteDataType.Dual_Multi,
            NoteDataType.Slide => options.Intensity ? NoteDataType.Dual_Slide : NoteDataType.Dual_Multi,
            _ => null,
        };
        if (dual == null) return null;

        note.type = dual.Value;
        if (dual == NoteDataType.Dual_Multi)
        {
            note.segmentLane = note.segmentMidi = null;
            note.segmentDurationScaled = null;
        }

        var copy = note.Clone();
        copy.laneIndex = Opposite(note.laneIndex);
        copy.nodeID = copy.laneIndex + NOTE_MAIN;
        if (copy.segmentLane is { } lanes)
        {
            for (var i = 0; i < lanes.Count; i++) lanes[i] = Opposite(lanes[i]);
            copy.laneSlider = lanes[^1];
        }
        return copy;
    }
}

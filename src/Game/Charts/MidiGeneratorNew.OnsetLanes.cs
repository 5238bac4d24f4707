namespace Game.Charts;

// The lanes of a chart from an onset analysis, whose notes come with their pitch in place of a lane.
public sealed partial class MidiGeneratorNew
{
    /// <summary>Steps one lane up or down with the melody; a repeated pitch sways to either side. Duals keep their lanes.</summary>
    private static void FollowPitch(List<NoteData> chart)
    {
        var pitch = chart[0].laneIndex;
        var sway = -1;
        chart[0].laneIndex = Wrap(pitch);
        for (var i = 1; i < chart.Count; i++)
        {
            var note = chart[i];
            if (IsDual(note)) continue;

            var step = Math.Sign(note.laneIndex - pitch);
            pitch = note.laneIndex;
            if (step == 0)
            {
                step = sway;
                sway = -sway;
            }
            note.laneIndex = Wrap(chart[i - 1].laneIndex + step);
        }

        // A dual is led into and out of through the lane between its two.
        for (var i = 1; i <= chart.Count - 3; i++)
            if (IsDual(chart[i]) && IsDual(chart[i + 1]))
                chart[i - 1].laneIndex = chart[i + 2].laneIndex = (chart[i].laneIndex + chart[i + 1].laneIndex) / 2;
    }

    /// <summary>Moves notes off the lane of the note before them where another lane is free.</summary>
    private static void FreeRepeatedLanes(List<NoteData> chart)
    {
        if (chart.Count >= 5)
            for (var i = 2; i <= chart.Count - 3; i++)
                if (!IsDual(chart[i]) && chart[i].laneIndex == chart[i - 1].laneIndex) chart[i].laneIndex = FreeLane(chart, i);

        for (var i = 2; i <= 3 && i < chart.Count; i++)
        {
            var (note, before, second) = (chart[i], chart[i - 1], chart[i - 2]);
            var repeats = !IsDual(note) && note.laneIndex == before.laneIndex;
            var returns = note.laneIndex != before.laneIndex && note.laneIndex == second.laneIndex && IsDual(second);
            if (!repeats && !returns) continue;

            for (var q = i; q <= 3 && q < chart.Count; q++)
                if (chart[q - 1].laneIndex != 0 && chart[q - 2].laneIndex != 0) chart[q].laneIndex = 0;
            return;
        }
    }

    private static int FreeLane(List<NoteData> chart, int i)
    {
        var third = IsDual(chart[i - 1]) ? chart[i - 2].laneIndex : IsDual(chart[i + 1]) ? chart[i + 2].laneIndex : -1;
        for (var lane = 0; lane < LANES; lane++)
            if (lane != chart[i - 1].laneIndex && lane != chart[i + 1].laneIndex && lane != third) return lane;
        return chart[i].laneIndex;
    }
}

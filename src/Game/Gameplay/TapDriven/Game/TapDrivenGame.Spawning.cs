using System.Numerics;

namespace Game.Gameplay.TapDriven;

// The chart, note by note and round by round.
public abstract partial class TapDrivenGame
{
    /// <summary>Between two rounds, in pixels.</summary>
    private const float BetweenRounds = 2000;

    /// <summary>Where the chart's time 0 lies, less the lanes' own start.</summary>
    public Vector3 dafaultspawnPos = new(0, -1140, 0);

    /// <summary>Notes taken from the chart, counted on over the rounds.</summary>
    public int numTileGenerated { get; private set; }

    public void SpawnTiles()
    {
        for (var i = 0; i < FirstNotes; i++) GenerateNextTile2();
    }

    /// <summary>Back to the start of the present round.</summary>
    public void ResetNumtileGeneratedFlowCoffLoop()
    {
        if (Data.notesData is { Count: > 0 } notes) numTileGenerated -= numTileGenerated % notes.Count;
    }

    /// <summary>Puts the next note on the lanes. One that would appear in the middle of the screen is left out, but never the first or the last of a round.</summary>
    public void GenerateNextTile2()
    {
        if (Data.notesData is not { Count: > 0 } notes || Song is not { } song) return;
        var last = notes[^1];
        while (true)
        {
            var (round, index) = Math.DivRem(numTileGenerated, notes.Count);
            var note = notes[index];
            var start = dafaultspawnPos.Y + ((last.timeAppear + last.duration + 1) * song.beginDistanceBySecond + BetweenRounds) * round;
            var place = NoteBase.HeightOf(note, start);
            numTileGenerated++;
            if (note is { noteOrder: >= 1, noteEvent: <= TapDrivenField.LastOfRound } && (place < field.GetTopPositionY() || place < field.LowestFree)) continue;

            // For so long its tap keeps the music.
            note.timeKeepSong = (index + 1 < notes.Count ? notes[index + 1].timeAppear : field.audio1.timeClip) - note.timeAppear;
            var before = field.GetLastNoteActive();
            var isTaken = before?.indexColumn == note.laneIndex || before?.dual_note_referen?.indexColumn == note.laneIndex;
            field.CreateNewNote(note, dafaultspawnPos with { Y = start }, round, index, isTaken ? 3 - note.laneIndex : note.laneIndex);
            return;
        }
    }
}

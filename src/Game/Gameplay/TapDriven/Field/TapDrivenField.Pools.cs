using System.Numerics;
using Game.Charts;

namespace Game.Gameplay.TapDriven;

// The notes: where they come from, and where they go.
public abstract partial class TapDrivenField
{
    /// <summary>Of each kind, so many are made before the song.</summary>
    private const int maxCacheDefault = 6;

    private readonly Queue<NoteBase> poolNoteSimple = new(20), poolNoteMulti = new(20);

    /// <summary>How many were placed in this game.</summary>
    private int globalIndexNote = -1;

    public void CreateTilesInStart()
    {
        for (var i = 0; i < maxCacheDefault; i++)
        {
            PushToPool(Make(isLong: false, $"simple_{i}"));
            PushToPool(Make(isLong: true, $"multi_{i}"));
        }
    }

    /// <summary>Resets the note and keeps it for later.</summary>
    public void PushToPool(NoteBase? note)
    {
        if (note == null) return;
        note.Reset();
        note.Node.IsOn = false;
        (note.isLongNote ? poolNoteMulti : poolNoteSimple).Enqueue(note);
    }

    public NoteBase? GetLastNoteActive() => listNoteActive.Count > 0 ? listNoteActive[^1] : null;

    /// <summary>The note whose turn it is.</summary>
    public NoteBase? GetLastNoteCanTouch()
    {
        foreach (var note in listNoteActive)
            if (note.isClickable) return note;
        return null;
    }

    public int GetCountNoteActive() => listNoteActive.Count;

    /// <summary>Puts a note of the chart on the lanes; a dual one has its other half beside it.</summary>
    public void CreateNewNote(NoteData data, Vector3 spawnPos, int coffLoop, int tileIndex, int column)
    {
        globalIndexNote++;
        // Files that count time more finely than the first ones call short notes held, too.
        var isLong = data.type is NoteDataType.Multi or NoteDataType.Dual_Multi && data.duration * Song!.beginDistanceBySecond >= NoteBase.TapHeight;
        var note = Place(isLong, data, spawnPos, coffLoop, tileIndex, column, isSilent: false);
        if (data.type is not (NoteDataType.Dual_Single or NoteDataType.Dual_Multi))
        {
            Placed(note);
            return;
        }
        var other = Place(isLong, data, spawnPos, coffLoop, tileIndex, ChordaraGameplayData.GetIndexOfCouple(column), isSilent: true);
        (note.dual_note_referen, other.dual_note_referen) = (other, note);
    }

    /// <summary>A note that stands alone has come.</summary>
    protected virtual void Placed(NoteBase note) { }

    /// <summary>A new note in this engine's look.</summary>
    protected abstract NoteBase Create(bool isLong);

    /// <summary>Forgets all notes, to make them anew in another look.</summary>
    protected void RenewNotes()
    {
        foreach (var note in listNoteActive.Concat(poolNoteSimple).Concat(poolNoteMulti)) note.Node.Destroy();
        listNoteActive.Clear();
        poolNoteSimple.Clear();
        poolNoteMulti.Clear();
        CreateTilesInStart();
    }

    private NoteBase Place(bool isLong, NoteData data, Vector3 spawnPos, int coffLoop, int tileIndex, int column, bool isSilent)
    {
        var pool = isLong ? poolNoteMulti : poolNoteSimple;
        var note = pool.Count > 0 ? pool.Dequeue() : Make(isLong, isLong ? "multi_more" : "simple_more");
        note.Node.IsOn = true;
        note.Setup(data, spawnPos, coffLoop, tileIndex, column, isSilent);
        note.globalIndex = globalIndexNote;
        listNoteActive.Add(note);
        return note;
    }

    private NoteBase Make(bool isLong, string name)
    {
        var note = Create(isLong);
        note.Node.Name = name;
        note.isLongNote = isLong;
        note.SetupInPool(poolRoot);
        return note;
    }
}

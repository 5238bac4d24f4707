using System.Numerics;
using Game.Charts;
using Game.Config;
using Stage.Drawing;
using Stage.World;

namespace Game.Gameplay.TapDriven;

// Whoever taps higher or lower than before, again and again, gets the notes that are still to come as much higher or lower.
public sealed partial class InGameUIControllerSyncOp3
{
    private const int Bands = 4;

    /// <summary>What is left of a held note that has to make room.</summary>
    private const int ShortestHeld = 750;

    /// <summary>Taps in a row that were so much too high, or too low, by band.</summary>
    private readonly int[] listUp = new int[Bands], listDown = new int[Bands];

    /// <summary>So many are needed before the notes move.</summary>
    private int[] listlimitTouchFalseUp = [], listlimitTouchFalseDown = [];

    /// <summary>How far off a tap has to be for each band.</summary>
    private int[] listDistanSyncConfig = [];

    private readonly List<NoteBase> coming = new(20);

    /// <summary>Notes that lost their tiles because there was no room. The music plays them all the same.</summary>
    private readonly Queue<NoteData> silentNotes = new(20);
    private float distanTouchFalse, cacheLastPosLimit;

    /// <summary>The height of the player's taps, from the middle of the screen.</summary>
    private float handHeight;
    private int cacheSyncFalseMaxCount;
    private bool isLineShown;

    /// <summary>Shows the height to which the notes come.</summary>
    public SpriteRenderer? pointStartLine;

    public override float DistanTouchFalse => distanTouchFalse;

    public override float LowestFree => cacheLastPosLimit;

    public override void IncreasePressSuccessSync(NoteBase note, Vector3 worldPosition)
    {
        var height = ToLanes(worldPosition).Y - CameraY;
        if (note.data!.noteOrder == 0 || CacheForContinue)
        {
            MoveHand(height);
            distanTouchFalse = 0;
            return;
        }
        var delta = height - handHeight;
        var band = GetIndexSync(Math.Abs(delta));
        FollowLastBand(band);
        if (band < 0)
        {
            Array.Clear(listUp);
            Array.Clear(listDown);
        }
        else if (delta > 0) CountTap(listUp, listDown, listlimitTouchFalseUp, band, delta, height);
        else CountTap(listDown, listUp, listlimitTouchFalseDown, band, delta, height);
    }

    public override void ResetPosContinue()
    {
        base.ResetPosContinue();
        silentNotes.Clear();
        (distanTouchFalse, cacheLastPosLimit) = (0, 0);
    }

    private void ChooseLimits()
    {
        var config = Config;
        var option = ABTestManager.Instance.GetABGamePlaySmooth();
        var (up, down, distances) = option switch
        {
            1 => (config.listlimitTouchFalseUp1, config.listlimitTouchFalseDown1, config.listDistanSyncConfig1),
            2 => (config.listlimitTouchFalseUp2, config.listlimitTouchFalseDown2, config.listDistanSyncConfig2),
            _ => (config.listlimitTouchFalseUp, config.listlimitTouchFalseDown, config.listDistanSyncConfig),
        };
        // The last limits change with the player; the configuration stays as it is.
        (listlimitTouchFalseUp, listlimitTouchFalseDown, listDistanSyncConfig) = ([.. up], [.. down], [.. distances]);
        offPerfect = option is 1 or 2;
        isLineShown = option == 2;
        if (pointStartLine != null) pointStartLine.IsOn = false;
    }

    /// <summary>Each silent note counts when the music comes to it, unless the next tap has counted it before.</summary>
    private void WaitForPressSilentTiles()
    {
        while (silentNotes.TryPeek(out var note) && LastCounted >= note.noteOrder - 1)
        {
            if (LastCounted < note.noteOrder)
            {
                if (audio1.GetTimeInPlayNow() < ChordaraSoundControlSyncOp3.GetFormTime(note.timeAppear)) return;
                IncreasePressSuccess(note);
            }
            silentNotes.Dequeue();
        }
    }

    private void ForgetHand()
    {
        silentNotes.Clear();
        Array.Clear(listUp);
        Array.Clear(listDown);
        (distanTouchFalse, cacheLastPosLimit, cacheSyncFalseMaxCount) = (0, 0, 0);
    }

    /// <summary>The highest band that the distance reaches; -1 for a tap as good as the one before.</summary>
    private int GetIndexSync(float distance)
    {
        for (var band = Math.Min(listDistanSyncConfig.Length, Bands) - 1; band >= 0; band--)
            if (distance >= listDistanSyncConfig[band]) return band;
        return -1;
    }

    /// <summary>Where the last band moves the notes at once, it gets slower while taps jump about, and quick again when they rest.</summary>
    private void FollowLastBand(int band)
    {
        if (listDistanSyncConfig.Length == 0 || listlimitTouchFalseUp.Length == 0 || listlimitTouchFalseDown.Length == 0) return;
        cacheSyncFalseMaxCount = band == listDistanSyncConfig.Length - 1 ? cacheSyncFalseMaxCount + 1 : Math.Max(Math.Min(cacheSyncFalseMaxCount, 3) - 1, 0);
        if (listlimitTouchFalseUp[^1] > 1 || cacheSyncFalseMaxCount == 1) return;
        listlimitTouchFalseUp[^1] = listlimitTouchFalseDown[^1] = cacheSyncFalseMaxCount >= 2 ? 1 : 0;
    }

    private void CountTap(int[] counts, int[] others, int[] limits, int band, float delta, float height)
    {
        Array.Clear(others);
        if (band >= limits.Length || counts[band] < limits[band])
        {
            for (var i = 0; i <= band; i++) counts[i]++;
            return;
        }
        Array.Clear(counts);
        MoveHand(height);
        distanTouchFalse += delta;
        if (delta > 0) RaiseNotes(delta);
        else LowerNotes(delta);
    }

    private void MoveHand(float height)
    {
        handHeight = height;
        if (!isLineShown || pointStartLine == null) return;
        pointStartLine.IsOn = true;
        pointStartLine.Node.LocalPosition = new Vector3(0, height / 100, 0);
        pointStartLine.Alpha = 0;
        pointStartLine.FadeTo(0.4f, 0.3f);
    }

    /// <summary>Notes that can be seen stay where they are.</summary>
    private void RaiseNotes(float delta)
    {
        var edge = GetTopPositionY();
        foreach (var note in listNoteActive)
        {
            if (note.Node.LocalPosition.Y < edge) note.isNotSyncNote = true;
            else if (note.isClickable) MoveTo(note, note.indexColumn, note.Node.LocalPosition.Y + delta);
        }
    }

    /// <summary>Notes come down as far as those that can be seen leave room; what finds none goes back.</summary>
    private void LowerNotes(float delta)
    {
        var edge = GetTopPositionY();
        coming.Clear();
        foreach (var note in listNoteActive)
            if (note.Node.LocalPosition.Y >= edge && note.isClickable) coming.Add(note);
        listNoteActive.RemoveAll(note => note.Node.LocalPosition.Y >= edge);
        foreach (var note in listNoteActive) note.isNotSyncNote = true;

        var before = GetLastNoteActive();
        cacheLastPosLimit = before == null ? edge : MakeRoom(before, edge, Math.Abs(delta));
        var already = silentNotes.Count;
        foreach (var note in coming)
        {
            var y = note.Node.LocalPosition.Y + delta;
            if (y < cacheLastPosLimit - 50)
            {
                if (note.data!.noteEvent < 6)
                {
                    if (!note.isSilentNote) silentNotes.Enqueue(note.data);
                    PushToPool(note);
                    continue;
                }
                note.isNotSyncNote = true;
            }
            else
            {
                if (Collides(note, before))
                {
                    // The other half comes next, and keeps its distance.
                    note.indexColumn = 3 - note.indexColumn;
                    if (note.dual_note_referen is { } other) other.indexColumn = 3 - other.indexColumn;
                }
                MoveTo(note, note.indexColumn, y);
                before = note;
            }
            listNoteActive.Add(note);
        }
        for (var missing = silentNotes.Count - already; missing > 0; missing--) gameplay.GenerateNextTile2();
    }

    /// <returns>The height from which on there is room.</returns>
    private static float MakeRoom(NoteBase last, float edge, float wanted)
    {
        var top = last.Node.LocalPosition.Y + last.height;
        if (top <= edge + 10 || last is not NoteMultiSyncOp3 held) return top;
        var height = (int)Math.Max(held.height - Math.Min(top - edge, wanted), ShortestHeld);
        held.ForceCut(height);
        (held.dual_note_referen as NoteMultiSyncOp3)?.ForceCut(height);
        return held.Node.LocalPosition.Y + held.height;
    }

    private static bool Collides(NoteBase note, NoteBase? before)
    {
        if (before == null || before == note.dual_note_referen) return false;
        return before.dual_note_referen is { } other
            ? note.indexColumn == before.indexColumn || note.indexColumn == other.indexColumn
            : note.indexColumn == before.indexColumn || note.dual_note_referen?.indexColumn == before.indexColumn;
    }

    private void MoveTo(NoteBase note, int column, float y)
    {
        note.indexColumn = column;
        note.Node.LocalPosition = new Vector3(column * TileWidth, y, 0);
    }
}

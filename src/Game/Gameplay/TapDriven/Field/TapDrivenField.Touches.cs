using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Pointers;

namespace Game.Gameplay.TapDriven;

// What the fingers do. Every press on the lanes comes here, and looks for its note itself.
public abstract partial class TapDrivenField : IPointerDown, IPointerUp, IPointerDrag
{
    /// <summary>A tap beside the notes is measured against the first ones only.</summary>
    private const int NearNotes = 6;

    /// <summary>All that have touched the lanes.</summary>
    private readonly List<TouchCover> fingers = new(10);

    /// <summary>Presses the notes of a song that plays itself.</summary>
    private readonly TouchCover nobody = new(0);

    public void PointerDown(in Pointer pointer)
    {
        if (!canTouch || !gameStarted) return;
        var touch = FindFinger(pointer.Finger);
        if (touch == null) fingers.Add(touch = new TouchCover(pointer.Finger));
        (touch.phase, touch.position) = (TouchPhase.Began, new Vector3(pointer.Screen, 0));
        Press(touch);
    }

    public void PointerDrag(in Pointer pointer)
    {
        if (FindFinger(pointer.Finger) is not { } touch) return;
        (touch.phase, touch.position) = (TouchPhase.Moved, new Vector3(pointer.Screen, 0));
    }

    public void PointerUp(in Pointer pointer)
    {
        if (FindFinger(pointer.Finger) is not { } touch) return;
        touch.phase = TouchPhase.Ended;
        ResetTouch(touch);
    }

    /// <summary>The finger holds this note from now on.</summary>
    public void CacheTouchForNote(TouchCover touch, NoteBase note) => touch.Held = note as NoteMultiSyncOp3;

    /// <summary>Lets the held notes grow.</summary>
    public void OnProcessInputControl()
    {
        if (!canTouch) return;
        foreach (var touch in fingers)
        {
            if (touch.Held is not { } note) continue;
            note.OnKeepTouch();
            if (note.isMoveComplete) ResetTouch(touch);
        }
    }

    private void Press(TouchCover touch)
    {
        var place = GetRootPositionHit(touch);
        var hit = FindNote(noteCamera.ScreenToWorld(touch.position));
        if (hit == startObj)
        {
            if (gameplay.CurrentState != GameState.Playing) startObj.Press(touch, PerfectControl.Bad, null);
            return;
        }
        if (gameplay.CurrentState == GameState.Continue) GoOn();
        else if (gameplay.CurrentState is not (GameState.Playing or GameState.AutoPlay)) return;
        else if (hit == null && IsWrong(place))
        {
            GameOverByPressWrong(place);
            return;
        }
        if (hit == null || !CanTouchNote(hit) || !Config.PERPECT_MODE) return;
        var mode = offPerfect ? PerfectControl.Perfect : hit.GetModePerfect(GetPerfectLocation(), place);
        if (hit.isClickable) SetEffectPerfect(hit, mode);
        hit.Press(touch, mode, noteCamera);
        if (touch.Held == hit) noteTouchEffect?.OnTouchDown(hit.Node, touch);
    }

    /// <summary>The run goes on with this tap, wherever it is.</summary>
    private void GoOn()
    {
        CacheForContinue = true;
        gameplay.OnStartGame(false);
    }

    private void ResetTouch(TouchCover touch)
    {
        if (touch.Held is { } note)
        {
            note.OnKeepTouchEnd();
            noteTouchEffect?.OnTouchUp(note.Node);
        }
        touch.Held = null;
    }

    /// <summary>The note under a finger: the one whose turn it is, where several reach so far.</summary>
    protected virtual NoteBase? FindNote(Vector3 world)
    {
        if (startObj.Node.IsOn && Reaches(startObj, world)) return startObj;
        NoteBase? found = null;
        foreach (var note in listNoteActive)
        {
            if (!Reaches(note, world)) continue;
            if (note.isClickable) return note;
            found ??= note;
        }
        return found;
    }

    /// <summary>A finger may land a little above what it means.</summary>
    protected static bool Reaches(NoteBase note, Vector3 world) =>
        note.box is { } box && box.Bounds is var area && world.X >= area.Left && world.X <= area.Right && world.Y >= area.Bottom && world.Y - Config.overlapValue <= area.Top;

    /// <summary>Notes are tapped one after the other; only the second half of a dual one may come first.</summary>
    private bool CanTouchNote(NoteBase note) => GetLastNoteCanTouch() is { } next && (next == note || note.isSilentNote || note.isBonus);

    /// <summary>The tap is beside a note that waits for one. Far from all of them it does no harm.</summary>
    private bool IsWrong(Vector3 place)
    {
        if (place.Y <= startObj.Node.LocalPosition.Y + 480) return false;
        for (var i = 0; i < Math.Min(NearNotes, listNoteActive.Count); i++)
        {
            var note = listNoteActive[i];
            var foot = note.Node.LocalPosition;
            if (place.Y < foot.Y || place.Y > foot.Y + note.height) continue;
            return note.isClickable && (place.X < foot.X || place.X > foot.X + TileWidth);
        }
        return false;
    }

    /// <summary>Sparks where the lane meets the line.</summary>
    private void SetEffectPerfect(NoteBase note, int mode)
    {
        if (mode == PerfectControl.Perfect && note.indexColumn < effectPerfect.Length) effectPerfect[note.indexColumn].Emit(8);
    }

    private TouchCover? FindFinger(int id)
    {
        foreach (var touch in fingers)
            if (touch.fingerId == id) return touch;
        return null;
    }
}

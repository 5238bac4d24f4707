using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Stage.Frame;

namespace Game.Gameplay.TapDriven;

// What happens in each frame of a running song.
public abstract partial class TapDrivenField
{
    /// <summary>So many notes may leave in one frame.</summary>
    private const int MostLeaving = 4;

    private readonly List<NoteBase> leaving = new(MostLeaving);

    private bool PlaysItself => GameConsts.isPlayAuto || IsListenThisSong;

    public virtual void ProcessUpdate()
    {
        // Real time, as the music has it: after a frame that took long both are still together.
        var seconds = Time.RealDelta;
        Data.timeInGamePlay += seconds;
        audio1.ProcessUpdate(seconds);
        CacheDeltaMove = Data.CameraSpeed * seconds;
        CameraY += CacheDeltaMove;
        if (FindMissed() is { } missed) GameOverByMissing(missed);
        else CheckNoteFinished();
    }

    /// <summary>The first note that nobody tapped in time. A song that plays itself taps it now.</summary>
    private NoteBase? FindMissed()
    {
        var bottom = GetBottomPosition().Y;
        // By index: a tapped note may bring others.
        for (var i = 0; i < listNoteActive.Count; i++)
        {
            var note = listNoteActive[i];
            if (note.isFinish) continue;
            if (note.GetTopHeightForPass() >= bottom) return null;
            if (!PlaysItself) return note;
            var lane = lineRoot.ToWorld(new Vector2(note.Node.LocalPosition.X + TileWidth / 2, 0));
            nobody.position = new Vector3(noteCamera.WorldToScreen(lane with { Y = perfectRoot.Position.Y }), 0);
            SetEffectPerfect(note, PerfectControl.Perfect);
            note.Press(nobody, PerfectControl.Bad, noteCamera);
        }
        return null;
    }

    /// <summary>Notes that were played and are out of sight make room for new ones.</summary>
    private void CheckNoteFinished()
    {
        var bottom = GetBottomPosition().Y;
        leaving.Clear();
        foreach (var note in listNoteActive)
        {
            if (!note.isFinish) continue;
            if (note.GetTopHeightForReset() >= bottom || leaving.Count == MostLeaving) break;
            leaving.Add(note);
        }
        foreach (var note in leaving)
        {
            if (note is { isSilentNote: false, data.noteEvent: > LastOfRound }) Run(waitForLoopGame());
            listNoteActive.Remove(note);
            var isSilent = note.isSilentNote;
            PushToPool(note);
            if (!isSilent) gameplay.GenerateNextTile2();
        }
    }
}

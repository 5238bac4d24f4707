using System.Collections;
using System.Numerics;
using Game.Charts;
using Game.Gameplay.Engine;
using Stage.Routines;

namespace Game.Gameplay.TapDriven;

// The way through the song: each note that is tapped counts, and some begin or end a section.
public abstract partial class TapDrivenField
{
    /// <summary>Ends of sections above this one end the song.</summary>
    internal const int LastOfRound = 5;

    private const int MostStars = 5;

    /// <summary>The notes of this round that have counted, by their order.</summary>
    private readonly List<int> countedNotes = new(1000);

    /// <summary>-1 before the first note of a round.</summary>
    protected int LastCounted => countedNotes.Count > 0 ? countedNotes[^1] : -1;

    /// <summary>A note was tapped. Those that were left out before it count first.</summary>
    public void IncreasePressSuccess(NoteBase note) => IncreasePressSuccess(note.data!);

    protected void IncreasePressSuccess(NoteData note)
    {
        if (countedNotes.Count > 0)
            for (var missing = LastCounted + 1; missing < note.noteOrder; missing++) Count(Data.notesData![missing]);
        Count(note);
        gameplay.ShowWay();
    }

    /// <summary>Puts every note back to where its time alone has it, and the view with them.</summary>
    public virtual void ResetPosContinue()
    {
        var next = GetLastNoteCanTouch();
        if (next != null) CameraY += next.posNative.Y - next.Node.LocalPosition.Y;
        foreach (var note in listNoteActive)
        {
            note.Node.LocalPosition = new Vector3(note.Node.LocalPosition.X, note.posNative.Y, 0);
            note.isNotSyncNote = false;
            note.distanTouchFalse = 0;
        }
    }

    /// <summary>The next round begins where the song does, as fast as it is then.</summary>
    protected virtual void ResetForNewLoop()
    {
        LogV2.Log("ResetForNewLoop");
        Data.Speed = Song!.GetSpeedinGameTrack(Data.InGameTrack);
        Data.SetCameraSpeed();
        ChordaraNativeAudio.Instance.PlayMuteAtStart();
        ChordaraNativeAudio.Instance.SetPlayingSpeed(Data.Speed);
        ResetPosContinue();
    }

    private void Count(NoteData note)
    {
        if (!countedNotes.Contains(note.noteOrder)) countedNotes.Add(note.noteOrder);
        Data.InGamePointPress++;
        if (note.noteEvent < 1) return;
        if (note.noteEvent % 2 != 0)
        {
            if (note.noteEvent == 1 && Data.InGameTrack >= 1) Data.Speed = Song!.GetSpeedinGameTrack(Data.InGameTrack);
            Data.SetCameraSpeed();
            return;
        }

        if (note.noteEvent > LastOfRound)
        {
            countedNotes.Clear();
            Run(StopAudioSong(note));
        }
        Data.InGameTrack++;
        if (Data.Star > MostStars || ChordaraGameplayData.IsChallengeMode()) return;
        var star = Data.InGameTrack switch { <= 4 => Data.InGameTrack, 6 => 5, 9 => 6, _ => Data.Star };
        if (star == Data.Star) return;
        Data.Star = star;
        gameplay.EffectStar();
    }

    /// <summary>The last note rings out, and then the recording is silent.</summary>
    private static IEnumerator StopAudioSong(NoteData note)
    {
        yield return Wait.Seconds((note.duration > 0 ? note.duration : 0.5f) / Data.Speed - 0.1f);
        ChordaraNativeAudio.Instance.PlayChangeSpeedAndVolume(0, 1);
    }

    /// <summary>A breath between two rounds.</summary>
    private IEnumerator waitForLoopGame()
    {
        gameplay.CurrentState = GameState.Paused;
        yield return Wait.Seconds(0.2f);
        MainThread.Do(ResetForNewLoop);
        yield return Wait.Seconds(1.5f);
        // The player may be asked something, or be in another window.
        yield return Wait.Until(() => canTouch);
        if (gameplay.CurrentState == GameState.Paused) gameplay.CurrentState = GameState.Playing;
    }
}

/*
 * Ends a run after a missed note or a wrong tap. Either way the game's status changes at once, and
 * a routine then stops the sound, raises onMiss, scrolls the camera to the note concerned and
 * finishes in EndLoss. Heights are lane pixels until MoveCameraTo turns them into world units.
 */
using System.Collections;
using System.Numerics;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;

namespace Game.Gameplay.TapDriven;

// A lost run: the lanes go back to what was missed, and show it.
public abstract partial class TapDrivenField
{
    private const float BeforeMove = 0.4f, MoveSeconds = 0.5f, BlinkSeconds = 0.1f, MarkSeconds = 2;
    private const int Blinks = 8;

    private void GameOverByMissing(NoteBase note)
    {
        gameplay.ChangeStatusToGameOver("tile_go_out_of_screen");
        Run(RoutineGameOverByMissing(note));
    }

    private void GameOverByPressWrong(Vector3 place)
    {
        gameplay.ChangeStatusToGameOver("wrong_note");
        Run(RoutineGameOverByPressWrong(place));
    }

    private IEnumerator RoutineGameOverByMissing(NoteBase note)
    {
        ForceStopSound();
        onMiss?.Invoke();
        AudioEffectManager.Instance.PlayMissNote();
        yield return Wait.Seconds(BeforeMove);

        var (config, scale) = (Config, Math.Min(Scale, 1));
        // A positive result moves the camera down. The scale is capped at 1: a screen ratio of
        // 0.75 gives 0.75, while 0.45 would give 1.25 and counts as 1.
        var back = (note.GetDistanceAcceptPass() - config.PERPECT_LOCATION - config.PERPECT_LOCATION_Y_SPRITE - config.NOTE_CENTER) * scale;
        MoveCameraTo(CameraY - back);
        yield return Wait.Seconds(BeforeMove);

        for (var i = 0; i < Blinks; i++)
        {
            // Even steps hide the note and odd ones show it, so eight steps make four blinks in
            // 0.8 seconds.
            note.spriteRenderer.IsOn = i % 2 != 0;
            yield return Wait.Seconds(BlinkSeconds);
        }
        note.spriteRenderer.IsOn = true;
        yield return Wait.Seconds(MoveSeconds);
        note.ResetClickable();
        EndLoss();
    }

    private IEnumerator RoutineGameOverByPressWrong(Vector3 place)
    {
        ForceStopSound();
        onMiss?.Invoke();
        GenerateNoteDie(place);
        AudioEffectManager.Instance.PlayMissNote();
        yield return Wait.Seconds(BeforeMove);

        if (listNoteActive.Count > 1)
        {
            var next = GetLastNoteCanTouch() ?? listNoteActive[0];
            next.ResetClickable();
            // The bracket is the line's offset from the camera, kept so that the note's centre
            // meets the line: foot 1000, centre 100 and offset -300 send the camera to 1400.
            MoveCameraTo(next.Node.LocalPosition.Y + Config.NOTE_CENTER - (GetPerfectLocation().Y - CameraY));
        }
        // These 0.8 seconds outlast the camera's 0.5, so the move is done before the loss is
        // processed.
        yield return Wait.Seconds(2 * BeforeMove);
        EndLoss();
    }

    /// <summary>
    /// Online, the state is set here and the loss announced on the bus; other modes leave both to
    /// ProcessGameOverEvent.
    /// </summary>
    private void EndLoss()
    {
        if (GlobalService.Instance.playmode != GAME_PLAY_MODE.ONLINE)
        {
            gameplay.ProcessGameOverEvent();
            return;
        }
        gameplay.CurrentState = GameState.GameOver;
        MessageBus.Annouce(MessageBusType.OnMeDieOnline);
    }

    private void MoveCameraTo(float y)
    {
        var place = noteCamera.Node.LocalPosition;
        PianoUtils.DoTweenMoveEasyType(noteCamera.Node, place, place with { Y = y * UnitsPerPixel }, Ease.InOutSine, MoveSeconds);
    }

    /// <summary>Marks the wrong tap, as high as the note that was due there.</summary>
    private void GenerateNoteDie(Vector3 place)
    {
        var due = listNoteActive.FindLast(note => place.Y >= note.Node.LocalPosition.Y && place.Y <= note.Node.LocalPosition.Y + note.height);
        if (due == null) return;
        var mark = Templates.Create(nameof(NoteDieOp4), lineRoot).Get<NoteDie>()!;
        // The cast drops the fraction to find the lane's left edge: with lanes 270 wide, a tap at
        // 600 is in lane 2, at 540.
        mark.Node.LocalPosition = new Vector3(TileWidth * (int)(place.X / TileWidth), due.Node.LocalPosition.Y, 0);
        mark.Setup(due.height);
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.TRIALTHEMES) mark.FadeOut(1.2f, 0.5f);
        Tween.Call(MarkSeconds, mark.Node.Destroy, mark);
    }
}

using Game.Config;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A note to be tapped.</summary>
public class NoteSimpleSyncOp3 : NoteBase
{
    private const float Pressed = 0.25f;

    /// <summary>The point at its middle, until it is tapped.</summary>
    public Node? notePoint;

    [Template(nameof(NoteSimpleSyncOp3))]
    private static void Build(Node node) => NoteLook.Tap(node.Add<NoteSimpleSyncOp3>(), "tiles/short");

    public override void Press(TouchCover? touchCover, int mode, Camera2D? camera)
    {
        if (!isClickable) return;
        isClickable = false;
        isFinish = true;
        this.touchCover = touchCover;
        Report(touchCover, camera);
        if (GameConsts.isPlayAuto) mode = PerfectControl.Perfect;
        Field.TappedNote(mode);
        Field.IncreaseAndShowScore(mode, 1);
        EffectWhenFinish();
        Field.UpdateNewPointInProgressShowFriend();
        Field.NoteTouch(false, data!.noteEvent == 6);
    }

    public override void EffectWhenFinish()
    {
        spriteRenderer.Sprite = pressNoteSimple;
        spriteRenderer.Alpha = Pressed;
        if (notePoint != null) notePoint.IsOn = false;
    }

    public override void Reset()
    {
        base.Reset();
        RefeshUI();
        spriteRenderer.Alpha = 1;
        if (notePoint != null) notePoint.IsOn = true;
    }
}

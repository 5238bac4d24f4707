/*
 * Press does nothing unless Take accepts the touch; then the note changes its look, and the field
 * moves the friend display on and is told of the touch. EffectWhenFinish swaps the sprite, dims it
 * and turns the point off, and Reset has to undo this before the note is used again.
 */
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
        // Take comes first, so a refused touch neither changes the look nor reaches the field.
        if (!Take(touchCover, mode, camera)) return;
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

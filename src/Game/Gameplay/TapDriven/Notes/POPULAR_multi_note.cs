/*
 * Sizes the pictures of a held note from heights in hundredths of a unit, and tells the field once
 * in each hold where the tail ends on the screen. ActiveTouchUI sets isAnnounced when it reports,
 * and OnKeepTouchEndSub reports the end only if that happened. Reset clears the flag without a
 * report.
 */
using System.Numerics;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A held note of sized pictures, whose light belongs to the theme.</summary>
public class POPULAR_multi_note : NoteMultiSyncOp3
{
    private const float CACHE_WIDTH_NOTE = 2.45f, CACHE_HEIGHT_LINE = 2.5f, TailWidth = 2.48f, TAIL_SCALE = 1.081501f;

    public float lineScaleX = 0.21f, addHeightLine;
    public Camera2D? view;

    private bool isAnnounced;

    [Template(nameof(POPULAR_multi_note))]
    private static void Build(Node node)
    {
        var note = node.Add<POPULAR_multi_note>(static it => (it.lineScaleX, it.addHeightLine) = (0.12f, -1.2f));
        NoteLook.Hold(note, "tiles/long-skin-aqua");
    }

    public override void SetUpTileUI(float scale)
    {
        // With a height of 960 and a scale of 1 this gives 9.6; the line, with the -1.2 set in
        // Build, becomes 9.6 - 2.5 - 1.2 = 5.9.
        var high = height * scale / 100;
        spriteRenderer.Size = new Vector2(CACHE_WIDTH_NOTE, high);
        if (lineSprite != null) lineSprite.Size = new Vector2(lineScaleX, high - CACHE_HEIGHT_LINE + addHeightLine);
    }

    public override void ActiveTouchUI(float heightActive)
    {
        if (tail == null) return;
        var high = heightActive / 100 / TAIL_SCALE;
        tail.Size = new Vector2(TailWidth, high);
        // The tail grows at each call, but the report goes out once, and not at all without a
        // view.
        if (isAnnounced || view == null) return;
        isAnnounced = true;
        var end = view.WorldToScreen(Vector2.Transform(new Vector2(tail.LocalBounds.Center.X, high), tail.Node.WorldMatrix));
        // The point is sent as a fraction of the view: pixel 540 of a view 1080 wide that starts
        // at 0 becomes 0.5.
        var seen = view.Pixels;
        Field.NoteTouch(new Vector3((end.X - seen.X) / seen.Width, (end.Y - seen.Y) / seen.Height, 0), tileIndex, true);
    }

    public override void OnKeepTouchEndSub()
    {
        if (isAnnounced) Field.NoteEnded(tileIndex);
        isAnnounced = false;
    }

    public override void Reset()
    {
        base.Reset();
        isAnnounced = false;
    }
}

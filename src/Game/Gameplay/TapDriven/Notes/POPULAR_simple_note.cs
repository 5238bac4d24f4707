/*
 * On a press, runs the usual tap, gives the field a screen point for the light, and then makes
 * every picture of the note transparent. The pictures stay in place with an alpha of 0, so Setup
 * has to bring them back when the note is set up again.
 */
using System.Numerics;
using Game.Charts;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A tap note that leaves only the theme's light when it is pressed.</summary>
public class POPULAR_simple_note : NoteSimpleSyncOp3
{
    /// <summary>The light shows at the note's middle, wherever the finger is.</summary>
    public bool useNotePos;
    public Node? middlePoint;

    [Template(nameof(POPULAR_simple_note))]
    private static void Build(Node node)
    {
        var note = node.Add<POPULAR_simple_note>();
        NoteLook.Tap(note, "tiles/short-aqua");
        note.middlePoint = new Node("Middle", note.spriteRenderer.Node) { LocalPosition = new Vector3(0, 2.4f, 0) };
    }

    public override void Setup(NoteData data, Vector3 spawnPos, int coffLoop, int tileIndex, int column, bool isSilentNote)
    {
        base.Setup(data, spawnPos, coffLoop, tileIndex, column, isSilentNote);
        SetAlpha(1);
        if (lineSprite != null) lineSprite.IsOn = true;
    }

    public override void Press(TouchCover? touchCover, int mode, Camera2D? camera)
    {
        // The base returns nothing to tell whether it took the press, so a note that is not
        // clickable is turned away here, before a light is asked for.
        if (!isClickable) return;
        base.Press(touchCover, mode, camera);
        // Without the flag, the middle point or the camera, the finger's position is used, and
        // without a finger the zero point.
        var point = useNotePos && middlePoint != null && camera != null
            ? new Vector3(camera.WorldToScreen(new Vector2(middlePoint.Position.X, middlePoint.Position.Y)), 0)
            : touchCover?.position ?? default;
        Field.NoteTouch(point, tileIndex, false);
        // This comes after the base, which sets the tile's alpha to 0.25 and would otherwise make
        // it visible again.
        SetAlpha(0);
    }

    private void SetAlpha(float alpha)
    {
        foreach (var picture in Node.GetAllBelow<SpriteRenderer>()) picture.Alpha = alpha;
    }
}

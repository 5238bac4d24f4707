using System.Numerics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>Gives the notes of the earlier engines the pictures of today's tiles.</summary>
internal static class NoteLook
{
    /// <summary>A lane's width in the measure of the notes, and in that of the pictures.</summary>
    public const float LanePixels = 272, LaneUnits = 2.45f;

    /// <summary>The theme may bring notes of its own, and the player wants them.</summary>
    public static bool IsThemed => GlobalService.Instance.actionPhaseThemes != "DEFAULT" && GlobalService.Instance.GetStylesTiles() != 0;

    /// <summary>Turns the measure of the notes into that of the world.</summary>
    public static Vector2 PixelScale => new(LaneUnits / LanePixels, 0.01f);

    public static void Tap(NoteSimpleSyncOp3 note, string art)
    {
        var look = Begin(note);
        note.spriteRenderer = look.Picture("Tile", art, LaneOrder.Tiles);
        note.onNoteSimple = note.pressNoteSimple = note.spriteRenderer.Sprite;
        note.avatarMarker = look.Picture("Friend", "ranks/highscore", LaneOrder.Tiles + 2);
        note.avatarMarker.Node.LocalPosition = new Vector3(0, 2.4f, 0);
        note.avatarMarker.IsOn = false;
    }

    public static void Hold(NoteMultiSyncOp3 note, string art)
    {
        var look = Begin(note);
        note.spriteRenderer = Sliced(look, "Tile", art, 0);
        note.lineSprite = Sliced(look, "Line", "tiles/long-line", 1);
        note.lineSprite.Node.LocalPosition = new Vector3(0, 3.1f, 0);
        look.Picture("Point", "tiles/long-circle", LaneOrder.Tiles + 1).Node.LocalPosition = new Vector3(0, 2.4f, 0);
        note.active = new Node("Held", look) { IsOn = false };
        note.tail = Sliced(note.active, "Light", "tiles/long-fill", 2);
        note.digits = DigitRow.Digits();
        note.firstDigit = Digit(look, -0.36f);
        note.secondDigit = Digit(look, 0.36f);
    }

    /// <summary>Everything below the answer is measured in units, from the middle of the note's foot.</summary>
    public static Node Begin(NoteBase note)
    {
        note.box = note.Add<BoxCollider>();
        return new Node("Look", note.Node) { LocalPosition = new Vector3(LanePixels / 2, 0, 0), LocalScale = Vector2.One / PixelScale };
    }

    private static SpriteRenderer Sliced(Node look, string name, string art, int order)
    {
        var part = look.Picture(name, art, LaneOrder.Tiles + order);
        part.Mode = SpriteMode.Sliced;
        return part;
    }

    private static SpriteRenderer Digit(Node look, float x) => new Node("Digit", look) { LocalPosition = new Vector3(x, 3.6f, 0) }.Add<SpriteRenderer>(static it =>
        (it.Order, it.IsOn) = (LaneOrder.Tiles + 4, false));
}

using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

public partial class TileStart
{
    private const float CaptionHeight = 120;

    private static readonly Vector2 face = new(234, 480);

    /// <summary>Dark letters: the foot of a tile is light.</summary>
    private static readonly TextStyle captionStyle =
        TypeScale.Text with { Weight = FontWeight.Bold, Align = TextAlign.Center, SmallestSize = 22, LineSpacing = 0.9f };

    [Template(nameof(TileStart))]
    private static void Build(Node node)
    {
        var tile = BuildTile<TileStart>(node);
        var canvas = tile.UI!.Box;
        AddSign(canvas, "play", Palette.Azure);
        tile.textStart = AddCaption(canvas, "Start.Tap");
        tile.textUnlock = AddCaption(canvas, "Start.Unlock");
        tile.textUnlock.Node.IsOn = false;

        // From the side, so that the caption can be read.
        var hint = canvas.AddBox("Hint").PlaceMiddle(Anchor.Bottom, 40, 276, 10, 10);
        hint.Node.LocalAngle = 52;
        TappingHand.Build(hint);
        tile.effectTouchTutorial = hint.Node;
        hint.Node.IsOn = false;
    }

    /// <summary>A tile with its hit area and an empty canvas of its size.</summary>
    protected static T BuildTile<T>(Node node) where T : TileStart, new()
    {
        var tile = node.Add<T>();
        tile.sprite = new Node("Sprite", node).Add<SpriteRenderer>();
        tile.sprite.Sprite = Art.Sprite("tiles/short");
        tile.sprite.Order = LaneOrder.Tiles;
        var area = tile.sprite.Add<BoxCollider>();
        (area.Size, area.Offset) = (tile.sprite.Size, tile.sprite.LocalBounds.Center);
        tile.UI = new Node("UI", node).Add<Canvas>(canvas =>
        {
            (canvas.Place, canvas.Reference, canvas.Order) = (CanvasPlace.World, face, LaneOrder.Tiles + 1);
            (canvas.Box.Pivot, canvas.Box.Extra) = (Anchor.Bottom, face);
        });
        return tile;
    }

    internal static void AddSign(Box canvas, string icon, Tint colour)
    {
        var disc = canvas.AddBox("Sign").PlaceMiddle(Anchor.Bottom, 0, 290, 124, 124);
        disc.AddBox("Light").Fill(-60).AddArt("fx/glow", Tint.White.WithAlpha(0.8f));
        disc.AddBox("Disc").Fill().AddArt("ui/avatar-mask");
        disc.AddBox("Icon").Fill(28).AddArt($"icons/{icon}", colour);
    }

    internal static Label AddCaption(Box canvas, string text) =>
        canvas.AddBox("Caption").PlaceMiddle(Anchor.Bottom, 0, CaptionHeight, face.X - 36, 110).AddLabel(Localization.Get(text), captionStyle, Palette.Panel);
}

using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

public sealed partial class SpriteNumberGeneric
{
    /// <summary>Inside the display a digit takes 47 units of width; on the screen it takes this much.</summary>
    private const float CellWidth = 0.92f;

    private const int AtFullSize = 4;

    /// <returns>What jumps with every change of the score.</returns>
    public static MotionPlayer Build(Node view, Vector2 place)
    {
        var jumping = new Node("Score", view) { LocalPosition = new Vector3(place, 0) };
        var frame = new Node("Units", jumping);
        var row = new Node("Row", frame);
        var display = new Node("Digits", row).Add<SpriteNumberGeneric>(Furnish);
        display.frame = frame;
        display.plate = new Node("Plate", jumping).AddPlate(Vector2.One, Palette.NightBlue.WithAlpha(0.42f), LaneOrder.Veil + 29);
        // Without a number there is nothing to keep apart.
        display.plate.Node.IsOn = false;
        display.RenderNumber(Counter.score);
        return jumping.Add<MotionPlayer>().AddMotion(new Motion("Jump")
            .Track(static (node, size) => node.LocalScale = new Vector2(size), (0, 1), (0.05f, 1.12f), (0.15f, 1)));
    }

    private static void Furnish(SpriteNumberGeneric display)
    {
        var cell = new Node("Cell", display.Node) { IsOn = false }.Add<SpriteNumberItem>();
        cell.numbers = [.. DigitRow.Sprites()];
        cell.render = cell.Node.Add<SpriteRenderer>(static it => it.Order = LaneOrder.Veil + 30);
        display.genaricNumber = cell;
        display.scale = new Vector2(47 / CellWidth);

        display.x2Fever = new Node("FeverMark", display.Node) { IsOn = false };
        var fever = Pill(new Node("Pill", display.x2Fever) { LocalPosition = new Vector3(0.14f, 0, 0), LocalScale = new Vector2(0.6f) }, "x2");
        fever.Colour = Tint.White;
        fever.Node.Parent!.Get<SpriteRenderer>()!.Colour = Tint.FromRgb(0xE03FC8);
        // Once is nothing to tell: the label colours itself when it counts more.
        var multiplier = new Node("Multiplier", display.Node) { IsOn = false, LocalScale = new Vector2(47 / CellWidth) };
        display.textMultiplier = Pill(multiplier, "");
        display.multiplier = multiplier.Get<SpriteRenderer>();
        display.showEffect = true;
    }

    /// <summary>A word on a plate, which shows when it gets its colours.</summary>
    private static WorldText Pill(Node node, string text)
    {
        node.AddPlate(new Vector2(0.92f, 0.52f), Tint.White.WithAlpha(0), LaneOrder.Veil + 31);
        return new Node("Text", node).Add<WorldText>(it =>
        {
            it.Text = text;
            it.Style = it.Style with { Size = 36, Weight = FontWeight.Bold, EvenDigits = true };
            it.Alpha = 0;
            it.Order = LaneOrder.Veil + 32;
        });
    }
}

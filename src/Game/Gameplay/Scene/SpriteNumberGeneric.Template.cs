using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

public sealed partial class SpriteNumberGeneric
{
    /// <summary>Inside the display a digit takes 47 units of width; on the screen it takes this much.</summary>
    private const float CellWidth = 0.92f;

    /// <returns>What jumps with every change of the score.</returns>
    public static MotionPlayer Build(Node view, Vector2 place)
    {
        var jumping = new Node("Score", view) { LocalPosition = new Vector3(place, 0) };
        var row = new Node("Row", new Node("Units", jumping) { LocalScale = new Vector2(CellWidth / 47) });
        var display = new Node("Digits", row).Add<SpriteNumberGeneric>(Furnish);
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
        new Node("Text", display.x2Fever) { LocalScale = new Vector2(0.62f) }.Add<WorldText>(static it =>
        {
            it.Text = "x2";
            it.Style = it.Style with { Size = 56, Weight = FontWeight.Bold };
            it.Colour = Tint.FromRgb(0xFF7AD9);
            it.Order = LaneOrder.Veil + 31;
        });

        // Once is nothing to tell: the label colours itself when it counts more.
        display.multiplier = new Node("Multiplier", display.Node) { IsOn = false, LocalScale = new Vector2(47 / CellWidth) }.Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("ui/round");
            it.Mode = SpriteMode.Sliced;
            it.Size = new Vector2(0.92f, 0.52f);
            it.Alpha = 0;
            it.Order = LaneOrder.Veil + 30;
        });
        display.textMultiplier = new Node("Text", display.multiplier.Node).Add<WorldText>(static it =>
        {
            it.Style = it.Style with { Size = 34, Weight = FontWeight.Bold, EvenDigits = true };
            it.Alpha = 0;
            it.Order = LaneOrder.Veil + 31;
        });
        display.showEffect = true;
    }
}

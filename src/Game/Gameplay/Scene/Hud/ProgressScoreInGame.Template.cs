using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

public sealed partial class ProgressScoreInGame
{
    private const int Order = LaneOrder.Veil + 2;

    public static ProgressScoreInGame Build(Node view, Vector2 place)
    {
        var node = new Node("NextFriend", view) { LocalPosition = new Vector3(place, 0), IsOn = false };
        var banner = node.Add<ProgressScoreInGame>();
        // Pictures are measured in pixels here.
        var portrait = new Node("Portrait", node) { LocalPosition = new Vector3(0, 0.55f, 0), LocalScale = new Vector2(0.01f) };
        banner.avatar = new Node("Avatar", portrait).Add<SpriteRenderer>(static it => it.Order = Order);
        new Node("Frame", node) { LocalPosition = new Vector3(0, 0.55f, 0), LocalScale = new Vector2(0.72f) }.Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("ui/avatar-frame");
            it.Order = Order + 1;
        });
        banner.lbName = Text(node, -0.16f, 24, FontWeight.Medium, Palette.QuietText);
        banner.lbScore = Text(node, -0.5f, 34, FontWeight.Bold, Tint.White);
        return banner;
    }

    private static WorldText Text(Node parent, float y, float size, FontWeight weight, Tint colour) =>
        new Node("Text", parent) { LocalPosition = new Vector3(0, y, 0) }.Add<WorldText>(it =>
        {
            it.Style = it.Style with { Size = size, SmallestSize = size * 0.6f, Weight = weight, EvenDigits = true, Rich = false };
            it.Size = new Vector2(2, size / 60);
            it.Colour = colour;
            it.Order = Order;
        });
}

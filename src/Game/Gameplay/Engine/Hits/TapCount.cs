using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A number of up to two digits in the world, made of pictures.</summary>
public sealed class TapCount : Component
{
    private const int Most = 99;
    private const float Apart = 0.86f;

    private Sprite[] digits = [];
    private SpriteRenderer first = null!, second = null!;

    public int Value { get; private set; }

    public static TapCount Build(Node parent, int order)
    {
        var node = new Node("Taps", parent);
        var count = node.Add<TapCount>();
        count.digits = DigitRow.Digits();
        count.first = new Node("First", node).Add<SpriteRenderer>();
        count.second = new Node("Second", node).Add<SpriteRenderer>();
        count.first.Order = count.second.Order = order;
        return count;
    }

    public void Show(int value)
    {
        Value = value;
        var shown = Math.Clamp(value, 0, Most);
        var isLong = shown >= 10;
        first.Sprite = digits[isLong ? shown / 10 : shown];
        second.Sprite = digits[shown % 10];
        second.IsOn = isLong;
        first.Node.LocalPosition = new Vector3(isLong ? -Apart / 2 : 0, 0, 0);
        second.Node.LocalPosition = new Vector3(Apart / 2, 0, 0);
    }
}

using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>The length of a run of perfect hits, below the word for the hit.</summary>
public sealed class PerfectContinuity : Component
{
    private const int Most = 9999, Sign = 10;

    /// <summary>The digits 0 to 9 and the sign beside the number.</summary>
    public List<Sprite?> phase_1 = [];

    /// <summary>The cells, from the right.</summary>
    public List<SpriteRenderer> mainRendr = [];
    public readonly List<int> numSplit = [0, 0, 0, 0];
    public int test = 199;

    /// <summary>From cell to cell. A row that has it keeps its number in the middle.</summary>
    public float spacing;

    /// <summary>Keeps the number apart from the pale tiles that pass behind it.</summary>
    public SpriteRenderer? plate;

    private int shown;

    public static PerfectContinuity Build(Node parent, int order, float y)
    {
        const float apart = 0.49f, size = 0.53f;
        var row = new Node("Streak", parent) { LocalPosition = new Vector3(0, y, 0) }.Add<PerfectContinuity>();
        row.spacing = apart;
        row.phase_1 = DigitRow.Sprites("digits/times");
        row.plate = new Node("Plate", parent) { LocalPosition = new Vector3(0, y, 0) }.AddPlate(Vector2.One, Palette.NightBlue, order - 1);
        row.plate.IsOn = false;
        for (var i = 0; i <= row.numSplit.Count; i++)
            row.mainRendr.Add(new Node($"Cell{i}", row.Node) { LocalPosition = new Vector3(-i * apart, 0, 0), LocalScale = new Vector2(size) }
                .Add<SpriteRenderer>(it => it.Order = order));
        return row;
    }

    /// <summary>Nothing for 0 and below; a number that is too long changes nothing.</summary>
    public void ShowPerfect(int add)
    {
        if (add > Most || add == shown) return;
        shown = add;
        var count = add > 0 ? DigitRow.Split(add, numSplit) : 0;
        DigitRow.Show(mainRendr, phase_1, numSplit, count, add > 0 ? phase_1[Sign] : null);
        if (spacing > 0) Node.LocalPosition = Node.LocalPosition with { X = spacing * count / 2 };
        if (plate == null) return;
        plate.IsOn = count > 0;
        plate.Size = new Vector2(spacing * (count + 1) + 0.34f, 0.74f);
    }

    public void testFun() => ShowPerfect(test);
}

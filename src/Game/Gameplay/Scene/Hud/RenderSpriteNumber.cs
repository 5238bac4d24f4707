using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>A short row of digits, such as a player's score in a battle.</summary>
public sealed class RenderSpriteNumber : Component
{
    /// <summary>The digits 0 to 9.</summary>
    public List<Sprite?> phase_1 = [];

    /// <summary>The cells, from the left.</summary>
    public List<SpriteRenderer> mainRendr = [];

    /// <summary>Larger numbers are shown as this one.</summary>
    public int maxVal = int.MaxValue;
    public bool alignCenter;

    /// <summary>Width of a cell at scale 1.</summary>
    public float characterSize = 0.32f;

    public readonly List<int> numSplit = [];

    private int count;

    /// <summary>The largest number that the cells hold.</summary>
    private int Fitting => mainRendr.Count > 9 ? int.MaxValue : (int)Math.Pow(10, mainRendr.Count) - 1;

    public void RenderNumber(int add)
    {
        if (add < 0 || mainRendr.Count == 0) return;
        while (numSplit.Count < mainRendr.Count) numSplit.Add(0);
        count = DigitRow.Split(Math.Min(add, Math.Min(maxVal, Fitting)), numSplit);
        ShowArc();
        if (!alignCenter) return;
        var width = 0f;
        for (var i = 0; i < count; i++) width += characterSize * mainRendr[i].Node.WorldScale.X;
        Node.LocalPosition = Node.LocalPosition with { X = (characterSize - width) * 0.5f };
    }

    public void ShowArc()
    {
        for (var i = 0; i < mainRendr.Count; i++) mainRendr[i].Sprite = i < count ? phase_1[numSplit[count - 1 - i]] : null;
    }

    protected override void Enabled() => RenderNumber(0);
}

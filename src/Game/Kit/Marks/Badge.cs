using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Tells that something new waits: a count or a dot on the upper right corner of its owner.</summary>
public sealed class Badge : Part
{
    private const float CountSize = 44, DotSize = 24;

    private Label count = null!;
    private bool wasSeen;

    protected internal override Vector2 NaturalSize => new(CountSize);

    protected internal override void Lay()
    {
        Box.AddArt("ui/badge");
        count = Box.AddBox("Count").Fill().AddLabel("", TypeScale.Tab);
        Node.IsOn = false;
    }

    /// <summary>Shows a count above 0, a dot for null, nothing for 0.</summary>
    public Badge Show(int? number)
    {
        Node.IsOn = number is null or > 0;
        if (!Node.IsOn)
        {
            wasSeen = false;
            return this;
        }
        count.Text = number switch { null => "", > 99 => "99+", _ => number.ToString()! };
        Box.Size = number == null ? new Vector2(DotSize) : new Vector2(Math.Max(CountSize, count.PreferredSize.X + 20), CountSize);
        if (!wasSeen) Node.Reward();
        wasSeen = true;
        return this;
    }
}

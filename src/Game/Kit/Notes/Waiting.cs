using System.Numerics;
using Stage.Frame;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Stands for rows that are on their way, in their shape. It shows only when they take longer than a moment.</summary>
public sealed class Waiting : Part
{
    private const double ShowAfter = 0.3;

    private Group group = null!;
    private double since;

    protected internal override Vector2 NaturalSize => new(1000, 900);

    protected internal override void Lay() => group = Box.With<Group>(static it => (it.Alpha, it.BlocksPresses) = (0, false));

    /// <summary>As many rows as fill the box.</summary>
    public Waiting Rows(float height, int count, bool hasPicture = true)
    {
        for (var i = 0; i < count; i++)
        {
            var row = Box.AddBox("Row").FillTop(height, i * (height + Space.BetweenRows));
            row.AddArt("ui/card", Stage.Drawing.Tint.White.WithAlpha(0.5f));
            var left = hasPicture ? height + 8 : Space.InCard;
            if (hasPicture) row.AddBox("Picture").PlaceMiddle(Anchor.Left, height / 2, 0, height - 52, height - 52).AddArt("ui/round", Palette.PanelLight);
            row.AddBox("Line").Place(Anchor.Left, left, 24, 420 - i % 3 * 60, 28).AddArt("ui/bar", Palette.PanelLight);
            row.AddBox("Line").Place(Anchor.Left, left, -24, 260 + i % 2 * 60, 24).AddArt("ui/bar", Palette.PanelLight);
        }
        return this;
    }

    /// <summary>What was waited for is there, or will not come.</summary>
    public void Done() => Node.Destroy();

    protected override void Enabled() => since = Time.RealNow;

    protected override void Update()
    {
        var shown = Time.RealNow - since - ShowAfter;
        var breath = 0.85f + 0.15f * MathF.Cos((float)(shown / Motions.BreathSeconds % 1) * MathF.Tau);
        group.Alpha = (float)Math.Clamp(shown / Motions.EnterSeconds, 0, 1) * breath;
    }
}

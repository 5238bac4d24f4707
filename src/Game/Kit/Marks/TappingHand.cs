using System.Numerics;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A hand that shows where to tap or hold. Its fingertip is the middle of its box.</summary>
public sealed class TappingHand : Component
{
    private const float TapSeconds = 1.1f, Lift = 26;

    public Box hand = null!;
    public Image ring = null!;

    /// <summary>The finger stays down.</summary>
    public bool isHolding;

    private double shownAt;

    /// <param name="isLeft">The hand of the left side; it points to the upper right.</param>
    public static TappingHand Build(Box place, bool isLeft = false, bool isHolding = false) => place.Node.Add<TappingHand>(tapping =>
    {
        tapping.isHolding = isHolding;
        tapping.ring = place.AddBox("Ring").PlaceMiddle(Anchor.Middle, 0, 0, 260, 260).AddArt("ui/tap");
        tapping.hand = place.AddBox("Hand");
        var picture = tapping.hand.AddArt("ui/hand");
        tapping.hand.PlaceMiddle(Anchor.Middle, 0, 0, picture.PreferredSize.X, picture.PreferredSize.Y);
        tapping.hand.Pivot = picture.Sprite!.Pivot;
        tapping.hand.Position = Vector2.Zero;
        if (isLeft) place.Node.LocalScale = new Vector2(-1, 1);
    });

    protected override void Enabled()
    {
        shownAt = Time.RealNow;
        Update();
    }

    protected override void Update()
    {
        var part = (float)((Time.RealNow - shownAt) / TapSeconds % 1);
        // Down in the first quarter, a moment on the tile, and up again.
        var down = isHolding ? 1 : Smooth(part / 0.25f) * (1 - Smooth((part - 0.45f) / 0.35f));
        hand.Position = new Vector2(0, -Lift * (1 - down));
        hand.Node.LocalScale = new Vector2(1.06f - 0.1f * down);

        var wave = isHolding ? part : Math.Clamp((part - 0.2f) / 0.6f, 0, 1);
        ring.Node.LocalScale = new Vector2(0.35f + 0.65f * Smooth(wave));
        ring.Alpha = wave is > 0 and < 1 ? 0.9f * (1 - wave) : 0;
    }

    private static float Smooth(float part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }
}

using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.App;

/// <summary>Makes its node smaller on screens about as wide as a tablet's.</summary>
public sealed class ResizeTablet : Component
{
    /// <summary>Width to height.</summary>
    public const float TABLET_RATIO = 0.75f;

    public float scaleSize { get; set; } = 0.8f;

    public static bool IsTablet(float width, float height) => Approximation(width / height, TABLET_RATIO, 0.1f);

    public static bool Approximation(float a, float b, float tolerance) => MathF.Abs(a - b) < tolerance;

    protected override void Started()
    {
        if (IsTablet(Screen.Width, Screen.Height))
            Node.LocalScale = new Vector2(scaleSize);
    }
}

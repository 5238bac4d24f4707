using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Core;

/// <summary>Gives its node one of two scales where the screen is wider or narrower than 9:16.</summary>
public sealed class ScaleObjectRatio : Component
{
    public Vector2 scale3_4 = Vector2.One;
    public Vector2 scale9_19 = Vector2.One;

    protected override void Created()
    {
        var ratio = 0.5625f * Screen.Height / Screen.Width;
        if (ratio < 0.99f)
            Node.LocalScale = scale3_4;
        else if (ratio > 1.01f)
            Node.LocalScale = scale9_19;
    }
}

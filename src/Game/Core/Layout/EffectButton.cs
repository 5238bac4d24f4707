using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Core;

/// <summary>Gives the effect of a button the size that suits the screen, each time it is shown.</summary>
public sealed class EffectButton : Component
{
    public static Vector2 ScaleFor(float width, float height)
    {
        var ratio = width / height;
        if (ratio > 0.74f || (width > 1500 && height > 2000))
            return new Vector2(0.51f, 0.48f);

        return width >= 828 && ratio <= 0.55f && height > 1791 ? new Vector2(0.33f, 0.4f) : new Vector2(0.39f, 0.43f);
    }

    protected override void Enabled() => Node.LocalScale = ScaleFor(Screen.Width, Screen.Height);
}

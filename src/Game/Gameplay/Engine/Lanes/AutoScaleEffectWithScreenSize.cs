using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Fits an effect that was made for a 9:16 screen to the screen at hand.</summary>
public sealed class AutoScaleEffectWithScreenSize : Component
{
    private const float Made = 9f / 16;

    public bool scaleX = true;

    /// <summary>Flat effects lie on the ground: what would be their depth is their height here.</summary>
    public bool scaleZ;

    /// <summary>The depth takes the width's scale.</summary>
    public bool zFlowX;

    protected override void Created()
    {
        var (width, height) = (Screen.Width, Screen.Height);
        var scale = Node.LocalScale;
        if (scaleX) scale.X *= width / (float)height / Made;
        if (scaleZ) scale.Y *= Made / (width / (float)height);
        else if (zFlowX) scale.Y = scale.X;
        Node.LocalScale = new Vector2(scale.X, scale.Y);
    }
}

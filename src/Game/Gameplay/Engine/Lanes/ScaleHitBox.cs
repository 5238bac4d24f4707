namespace Game.Gameplay.Engine;

/// <summary>How an A/B test shapes the hit boxes; heights count in tiles.</summary>
public sealed class ScaleHitBox
{
    public float max_scale_short;
    public float max_scale_long;
    /// <summary>How much each round adds.</summary>
    public float loop_increase;
    /// <summary>1 raises the boxes with their height, 2 by a fixed part; any other gives every tile the usual box.</summary>
    public int hitbox_side;
}

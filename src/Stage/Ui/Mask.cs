using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Shows its children only inside its own box, and lets them be pressed only there.</summary>
public sealed class Mask : Component
{
    /// <summary>Rounds the corners; half the box's height makes a pill or a circle.</summary>
    public float Radius { get; set; }
}

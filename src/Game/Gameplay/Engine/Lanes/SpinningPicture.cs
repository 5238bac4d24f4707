using System.Numerics;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>A flat picture that turns around its upright axis: it grows narrow, shows its back and grows wide again.</summary>
public sealed class SpinningPicture : Component
{
    private float turn;

    /// <summary>Holds what is seen; its width follows the turn.</summary>
    public Node face = null!;

    /// <summary>Degrees.</summary>
    public float Turn
    {
        get => turn;
        set
        {
            turn = value;
            face.LocalScale = new Vector2(MathF.Cos(value * MathF.PI / 180), 1);
        }
    }
}

using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>What drifts through the air moves faster and comes closer together where the song is loud.</summary>
public sealed class AudioReact : Component
{
    /// <summary>Each time, the speed goes so much of the way to where the song wants it.</summary>
    private const float Follow = 0.2f;

    /// <summary>How much the loudest moment adds to the speed, and to the size.</summary>
    public float SpeedBoost = 2, ScaleBoost = 0.5f;

    private Particles system = null!;
    private float cSpeed, speedTemp;

    /// <param name="power">From 0 to 1.</param>
    public void UpdatePower(float power)
    {
        speedTemp += (SpeedBoost * power - speedTemp) * Follow;
        system.PlaySpeed = cSpeed + speedTemp;
        system.SizeFactor = 1 + ScaleBoost * power;
    }

    protected override void Created()
    {
        system = Get<Particles>()!;
        cSpeed = system.PlaySpeed;
    }
}

using Stage.World;

namespace Game.Core;

/// <summary>Makes a particle effect larger or smaller without changing its look.</summary>
public static class ParticleScaler
{
    /// <summary>Scales sizes, speeds and shape, and moves what lies below by the same factor.</summary>
    public static void Scale(this Particles system, float factor, bool includeChildren = true)
    {
        ScaleOne(system, factor);
        if (!includeChildren)
            return;

        foreach (var other in system.Node.GetAllBelow<Particles>())
        {
            if (other == system)
                continue;

            ScaleOne(other, factor);
            other.Node.LocalPosition *= factor;
        }
    }

    private static void ScaleOne(Particles system, float factor)
    {
        system.SizeFactor *= factor;
        system.SpeedFactor *= factor;
        system.GravityFactor *= factor;
        system.ShapeFactor *= factor;
    }
}

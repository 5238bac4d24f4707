namespace Stage.World;

/// <summary>A value drawn anew for each particle, evenly between two ends.</summary>
public readonly record struct Between(float Min, float Max)
{
    public static implicit operator Between(float value) => new(value, value);

    internal float Pick(Random random) => Min == Max ? Min : random.Between(Min, Max);
}

using Stage.Frame;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Sways in the wind. No two begin together.</summary>
public sealed class TreeAnimation : Component
{
    private const float LongestDelay = 2, Seconds = 5, Degrees = 1.6f;

    private float age;

    protected override void Enabled() => age = -LongestDelay * Random.Shared.NextSingle();

    protected override void Update()
    {
        age += Time.Delta;
        if (age > 0) Node.LocalAngle = Degrees * MathF.Sin(age * MathF.Tau / Seconds);
    }
}

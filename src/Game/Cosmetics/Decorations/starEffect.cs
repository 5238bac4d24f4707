using System.Numerics;
using Stage.Frame;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>A star that grows out of nothing while it turns, and goes out. After a rest of any length it shines again.</summary>
public sealed class starEffect : Component
{
    private const float LongestRest = 1.5f;

    /// <summary>Seconds to grow, and as many to shrink.</summary>
    public float duration = 0.5f;

    public float scaleTo = 1.5f;

    private float age;

    protected override void Enabled() => Rest();

    protected override void Update()
    {
        if ((age += Time.Delta) > 2 * duration) Rest();
        var part = Math.Clamp(age / duration, 0, 2);
        Node.LocalScale = new Vector2(scaleTo * (part <= 1 ? part : 2 - part));
        Node.LocalAngle = 90 * part;
    }

    private void Rest() => age = -LongestRest * Random.Shared.NextSingle();
}

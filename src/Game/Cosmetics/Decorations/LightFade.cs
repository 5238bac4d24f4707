using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>A light that dims for a moment and comes back, again and again.</summary>
public sealed class LightFade : Component
{
    private const float fadeEndValue = 0.2f;

    public SpriteRenderer rend = null!;

    /// <summary>Seconds down, and as many up.</summary>
    public float speedFade = 0.5f;

    /// <summary>Seconds before the first time.</summary>
    public float delayFade = 3;

    private float full, age;

    protected override void Created() => full = rend.Alpha;

    protected override void Enabled() => age = -delayFade;

    protected override void Update()
    {
        age += Time.Delta;
        var part = age <= 0 ? 0 : 0.5f - 0.5f * MathF.Cos(MathF.PI * age / speedFade);
        rend.Alpha = full * (1 - part * (1 - fadeEndValue));
    }
}

/*
 * Wobbles its node's scale through four steps that end at one. The field keeps the latest
 * sequence, so that a new start or a reset can complete it first. Enabling and disabling both
 * reset, so a scale other than one does not survive them.
 */
using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Core;

/// <summary>Squashes and stretches a card for a moment, as if it were soft.</summary>
public sealed class EffectBubbleUI : Component
{
    private Sequence? running;

    /// <summary>Seconds of each of the four steps.</summary>
    public float duration = 0.2f;

    public void StartBubbleEffect()
    {
        // From 0.05 up to 0.1: 0.08 gives (0.92, 1.08), then (1.08, 0.92).
        var wide = Random.Shared.NextSingle() * 0.05f + 0.05f;
        var little = Random.Shared.NextSingle() * 0.025f + 0.025f;
        running?.Complete();
        running = new Sequence(Node)
            .Then(Node.ScaleTo(new Vector2(1 - wide, 1 + wide), duration))
            .Then(Node.ScaleTo(new Vector2(1 + wide, 1 - wide), duration))
            .Then(Node.ScaleTo(new Vector2(1 - little, 1 + little), duration))
            .Then(Node.ScaleTo(Vector2.One, duration));
    }

    public void ResetState()
    {
        running?.Complete();
        running = null;
        Node.LocalScale = Vector2.One;
    }

    protected override void Enabled() => ResetState();

    protected override void Disabled() => ResetState();
}

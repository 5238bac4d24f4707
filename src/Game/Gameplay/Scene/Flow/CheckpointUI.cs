using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>Marks a checkpoint on the star bar, with a flag that is raised when the run gets there.</summary>
public sealed class CheckpointUI : Component
{
    public const string Checkpoint = "checkpoint";

    private const float ReachSeconds = 0.5f;

    /// <summary>The plain mark, then that of a checkpoint.</summary>
    public VisualState? checkpointVS;
    public Particles? particle;
    public MotionPlayer? animator;
    public Node flag = null!;
    public Particles? flagEffect;

    public void Setup(string type)
    {
        checkpointVS?.SetState(type == Checkpoint ? 1 : 0);
        if (particle != null) particle.Node.IsOn = false;
        if (animator != null) animator.IsOn = false;
    }

    public void PlayReachEffect()
    {
        if (particle != null)
        {
            particle.Node.IsOn = true;
            particle.Play();
        }
        if (animator != null)
        {
            animator.IsOn = true;
            animator.Trigger("Reach");
        }
        Tween.Call(ReachSeconds, () =>
        {
            if (Node.IsVisible) Setup(Checkpoint);
        }, this).RealTime();
    }

    public void SetScaleInstant(Vector2 scale) => flag.LocalScale = scale;

    public void SetScaleLerp(float endValue, float duration) => flag.ScaleTo(endValue, duration);

    public void PlayFlagEffect() => flagEffect?.Play();

    [Template(nameof(CheckpointUI))]
    private static void Build(Node node)
    {
        var mark = node.Add<CheckpointUI>();
        // Faint until the run gets there.
        var plain = Picture(0.3f).Node;
        mark.flag = Picture(1).Node;
        mark.checkpointVS = node.Add<VisualState>(it => it.States("plain", Checkpoint).Show(plain, true, false).Show(mark.flag, false, true));
        mark.animator = node.Add<MotionPlayer>().AddMotion(new Motion("Reach")
            .Track((_, size) => mark.flag.LocalScale = new Vector2(size), (0, 0.4f), (0.2f, 1.15f), (0.4f, 1)));
        mark.particle = Sparks("Reached", 16);
        mark.flagEffect = Sparks("Raised", 8);
        mark.checkpointVS.SetState(0, true);
        mark.Setup("");

        SpriteRenderer Picture(float alpha) => new Node("Flag", node).Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite("stars/checkpoint");
            it.Alpha = alpha;
            it.Order = LaneOrder.Veil + 6;
        });

        Particles Sparks(string name, int count) => new Node(name, node).Add<Particles>(it =>
        {
            it.Sprite = Art.Sprite("fx/spark");
            it.Blend = Blend.Additive;
            it.Order = LaneOrder.Veil + 7;
            it.IsLocal = true;
            it.PlaysOnShow = false;
            it.Bursts = [new ParticleBurst(0, count)];
            it.Limit = count;
            it.Speed = new Between(1, 3);
            it.Size = new Between(0.15f, 0.35f);
            it.Lifetime = new Between(0.3f, 0.7f);
            it.Colour = Palette.Gold;
        });
    }
}

using System.Numerics;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class ShieldActivation
{
    private static readonly Tint mint = Tint.FromRgb(0x54EBB5), aqua = Tint.FromRgb(0x62E0FF), rose = Tint.FromRgb(0xFF4F8B);

    /// <param name="view">Travels with the camera.</param>
    public static ShieldActivation Build(Node view, GamePlayCore core)
    {
        var node = new Node("Shield", view);
        var shield = node.Add<ShieldActivation>();
        shield.core = core;

        shield.exitBtn = ShieldExitButton.Build(new Node("Exit", node) { LocalPosition = new Vector3(-4.55f, 8.6f, 0) });
        shield.exitBtn.OnClick = shield.QuitGameplay;
        // Songs without shields, such as one that is only tried, never count any.
        shield.uiShield = new Node("Counter", node) { IsOn = false, LocalPosition = new Vector3(-4.55f, 7.5f, 0) };
        shield.shieldIcon = new Node("Icon", shield.uiShield);
        Picture(shield.shieldIcon, "items/shield", LaneOrder.Veil + 20, 0.42f);
        // Pale tiles pass behind.
        new Node("Plate", shield.shieldIcon) { LocalPosition = new Vector3(0.4f, 0, 0) }.Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("ui/round");
            it.Mode = SpriteMode.Sliced;
            it.Size = new Vector2(1.6f, 0.72f);
            it.Colour = Tint.FromRgb(0x0E1338, 0.55f);
            it.Order = LaneOrder.Veil + 19;
        });
        // A count of none says nothing without its icon, so both go together.
        shield.textRemain = new Node("Left", shield.shieldIcon) { LocalPosition = new Vector3(0.72f, -0.02f, 0) }.Add<WorldText>(static it =>
        {
            it.Style = it.Style with { Size = 40, Weight = FontWeight.Bold, EvenDigits = true };
            it.Order = LaneOrder.Veil + 20;
        });

        var guard = new Node("Guard", node);
        shield.animator = guard.Add<MotionPlayer>();
        BuildGuard(shield, guard);
        return shield;
    }

    /// <summary>A wall of light on the line with the shield and its seconds above.</summary>
    private static void BuildGuard(ShieldActivation shield, Node guard)
    {
        var miss = Glow(guard, "fx/glow", rose, new Vector3(0, -4.8f, 0), new Vector2(5, 2.4f));
        miss.Alpha = 0;
        var body = new Node("Body", guard) { IsOn = false };
        var wall = Glow(body, "fx/glow", mint, new Vector3(0, -4.8f, 0), new Vector2(4.6f, 0.9f));
        var sheen = Glow(body, "fx/glow", aqua, new Vector3(0, -7.4f, 0), new Vector2(5, 2.6f));
        var crest = new Node("Crest", body) { LocalPosition = new Vector3(0, 4.7f, 0) };
        Glow(crest, "fx/glow", mint, default, new Vector2(1.1f)).Alpha = 0.55f;
        Picture(crest, "items/shield-blank", LaneOrder.Veil + 5, 0.95f);
        shield.numberItem = TapCount.Build(crest, LaneOrder.Veil + 6);
        shield.numberItem.Node.LocalPosition = new Vector3(0, 0.04f, 0);
        shield.numberItem.Node.LocalScale = new Vector2(0.62f);

        var helper = guard.Add<ShieldActivationAnimHelper>();
        helper.miss = miss;
        helper.particle = new Node("Sparks", body) { LocalPosition = new Vector3(0, -4.8f, 0) }.Add<Particles>(static it =>
        {
            it.Sprite = Art.Sprite("fx/spark");
            it.Blend = Blend.Additive;
            it.Order = LaneOrder.Hits;
            it.IsLocal = it.Loops = true;
            it.PlaysOnShow = false;
            it.Rate = 22;
            it.Limit = 40;
            it.Shape = ParticleShape.Box(9.8f, 0.2f) with { Direction = 90 };
            it.Speed = new Between(0.8f, 2.6f);
            it.Size = new Between(0.15f, 0.4f);
            it.Lifetime = new Between(0.6f, 1.1f);
            it.Colour = mint;
            it.OtherColour = aqua;
            it.AlphaOverLife = new Curve((0, 0), (0.2f, 0.9f), (1, 0));
        });

        void Grow(Node node, float size)
        {
            body.IsOn = size > 0.01f;
            crest.LocalScale = new Vector2(size);
            wall.Node.LocalScale = new Vector2(4.6f * Math.Min(size, 1), 0.9f);
        }

        shield.animator
            .AddMotion(new Motion("Appear").Event(0, nameof(ShieldActivationAnimHelper.ActivateParticle))
                .Track((_, alpha) => miss.Alpha = alpha, (0, 0), (0.1f, 0.3f), (0.2f, 0.25f), (0.5f, 0))
                .Track(Grow, (0, 0), (0.12f, 0), (0.38f, 1.15f), (0.6f, 1))
                .Event(0.5f, nameof(ShieldActivationAnimHelper.EnsureHideMiss)))
            .AddMotion(new Motion("AppearNoMiss").Event(0, nameof(ShieldActivationAnimHelper.ActivateParticle))
                .Event(0, nameof(ShieldActivationAnimHelper.EnsureHideMiss))
                .Track(Grow, (0, 0), (0.26f, 1.15f), (0.45f, 1)))
            .AddMotion(new Motion("Disappear").Event(0, nameof(ShieldActivationAnimHelper.DisableParticle))
                .Event(0, nameof(ShieldActivationAnimHelper.EnsureHideMiss))
                .Track(Grow, (0, 1), (0.1f, 1.12f), (0.32f, 0)))
            // The wall flickers in its last second.
            .OnNumber("Timer", (_, left) =>
            {
                var strength = left > 1 ? 1 : 0.65f + 0.35f * MathF.Cos(left * 6 * MathF.PI);
                wall.Alpha = 0.95f * strength;
                sheen.Alpha = 0.28f * strength;
            });
    }

    private static void Picture(Node parent, string art, int order, float scale) =>
        parent.Picture(art, art, order).Node.LocalScale = new Vector2(scale);

    private static SpriteRenderer Glow(Node parent, string art, Tint colour, Vector3 place, Vector2 scale) =>
        new Node(art, parent) { LocalPosition = place, LocalScale = scale }.Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Blend = Blend.Additive;
            it.Colour = colour;
            it.Order = LaneOrder.Line + 5;
        });
}

using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>The lake at night behind the lanes. Its light breathes, sways and answers every hit.</summary>
/// <remarks>What it is built of stands in LakeStage.Template.cs.</remarks>
public sealed partial class LakeStage : ThemeNormal
{
    private const float FadeSeconds = 1.2f, PulseSeconds = 0.45f;
    private static readonly Tint feverLight = Tint.FromRgb(0xFF7AD9);

    // The sky and the land of the mood, and of the one before while it fades.
    private readonly SpriteRenderer[] skies = new SpriteRenderer[2], lands = new SpriteRenderer[2];
    private readonly List<SpriteRenderer> deeps = [];
    private SpriteRenderer stars = null!, near = null!, far = null!, beams = null!;
    private Particles streaks = null!;
    /// <summary>What moves with the line at which notes are due.</summary>
    private Node line = null!;

    private StageMood mood = StageMood.All[0], before = StageMood.All[0];
    private float fade = 1, pulse, fever;
    private bool isFever;
    private GamePlayCore? engine;

    public override void OnChangeActionPhase(int phase) => ShowBackground(Math.Clamp(phase, 0, StageMood.All.Length - 1));

    protected override void Enabled()
    {
        base.Enabled();
        engine = GamePlayCore.Instance;
        engine.OnTileHit_PointerDown += OnHit;
        Show(mood);
        foreach (var shade in deeps) shade.Colour = mood.Deep;
    }

    protected override void Disabled()
    {
        base.Disabled();
        engine!.OnTileHit_PointerDown -= OnHit;
    }

    protected override void ShowBackground(int index)
    {
        var next = StageMood.All[index];
        if (next == mood) return;
        (before, fade) = (mood, 0);
        Show(next);
    }

    protected override void ShowFever(bool isOn)
    {
        isFever = isOn;
        streaks.Node.IsOn = isOn;
    }

    protected override void Update()
    {
        var seconds = Time.Delta;
        pulse = Math.Max(0, pulse - seconds / PulseSeconds);
        fever = Math.Clamp(fever + (isFever ? 2 : -2) * seconds, 0, 1);
        if (fade < 1)
        {
            fade = Math.Min(1, fade + seconds / FadeSeconds);
            skies[0].Alpha = lands[0].Alpha = fade;
            skies[1].IsOn = lands[1].IsOn = fade < 1;
            var deep = Tint.Lerp(before.Deep, mood.Deep, fade);
            foreach (var shade in deeps) shade.Colour = deep;
        }

        if (engine!.perfectLine is { } perfect) line.LocalPosition = new Vector3(0, perfect.LocalPosition.Y, 0);

        var now = Time.Now;
        var light = Tint.Lerp(Tint.Lerp(before.Light, mood.Light, fade), feverLight, fever);
        var shine = 0.25f * pulse * pulse + 0.2f * fever;
        near.Colour = light.WithAlpha(0.5f + shine);
        far.Colour = light.WithAlpha(0.32f + shine);
        stars.Alpha = 0.8f + 0.2f * Swing(now, 5) + 0.5f * shine;
        beams.Colour = light.WithAlpha(0.5f * fever);
        beams.IsOn = fever > 0;

        near.Node.LocalPosition = new Vector3(-0.4f + 0.6f * Swing(now, 9), 4.2f, 0);
        far.Node.LocalPosition = new Vector3(1 - 0.6f * Swing(now, 13), 2.9f, 0);
        stars.Node.LocalPosition = new Vector3(0.06f * Swing(now, 11), 3.1f + 0.06f * Swing(now, 17), 0);
        var sway = new Vector3(-0.3f * Swing(now, 14), 0.34f, 0);
        lands[0].Node.LocalPosition = lands[1].Node.LocalPosition = sway;
        beams.Node.LocalAngle = 4 * Swing(now, 6);
    }

    /// <summary>From -1 to 1 and back in so many seconds.</summary>
    private static float Swing(double now, double seconds) => (float)Math.Sin(now * Math.Tau / seconds);

    private void Show(StageMood next)
    {
        mood = next;
        (skies[1].Sprite, lands[1].Sprite) = (before.Sky, before.Land);
        (skies[0].Sprite, lands[0].Sprite) = (mood.Sky, mood.Land);
    }

    private void OnHit(TileBase tile, Vector2 position) => pulse = 1;
}

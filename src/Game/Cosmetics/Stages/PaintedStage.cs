using System.Collections;
using System.Numerics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.Frame;
using Stage.Sound;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>A place behind the lanes. Its light wanders, breathes with the song and answers every hit.</summary>
/// <remarks>
/// What it shows is in its moods: the lake that is built in, or what a bundle describes. All cost the same while a song plays,
/// since they are painted ahead. What it is built of stands in PaintedStage.Template.cs.
/// </remarks>
public sealed partial class PaintedStage : ThemeNormal
{
    /// <summary>The last part of a change, in which the new mood's lights come up.</summary>
    private const float LightsFrom = 0.7f;
    private const int HearEvery = 5;
    private const float FadeSeconds = 1.6f, PulseSeconds = 0.45f;

    private readonly SongLight song = new();

    /// <summary>The mood that is shown, and the one before while it fades.</summary>
    private StageView view = null!, before = null!;

    private StageWave wave = null!;

    /// <summary>What moves with the line at which notes are due.</summary>
    private Node line = null!;

    private StageMood[] moods = [];
    private StageMood mood = null!;
    private int framesHeard;
    private float fade = 1, pulse, fever, lineSeen;
    private bool isFever, isPainting;
    private GamePlayCore? engine;

    /// <summary>In pixels from the bottom.</summary>
    private float LineHeight => Screen.Height / 2f + 100 * line.LocalPosition.Y;

    /// <summary>Hears how loud the song is, every few frames.</summary>
    internal AudioReact? Reacts { get; set; }

    /// <summary>The line at which notes are due.</summary>
    public SpriteRenderer LineLight { get; private set; } = null!;

    /// <summary>The song, where no engine tells which it is.</summary>
    public AudioSource? Source { get; set; }

    /// <summary>There is something to see.</summary>
    public bool IsPainted => view.Mood != null;

    public override void OnChangeActionPhase(int phase) => ShowBackground(Math.Clamp(phase, 0, moods.Length - 1));

    protected override void Enabled()
    {
        base.Enabled();
        engine = Node.GetAbove<GamePlayCore>() ?? GamePlayCore.GetInstance(false);
        if (engine != null) engine.OnTileHit_PointerDown += OnHit;
        isPainting = false;
        FollowLine();
        before.Prepare();
        if (view.IsFor(mood, LineHeight)) return;
        fade = 1;
        // The loading screen hides it until the first light is there.
        Run(PaintOn(view.Paint(mood, LineHeight)));
    }

    protected override void Disabled()
    {
        base.Disabled();
        if (engine != null) engine.OnTileHit_PointerDown -= OnHit;
    }

    protected override void Destroyed()
    {
        view.Dispose();
        before.Dispose();
    }

    protected override int Backgrounds => moods.Length;

    protected override void ShowBackground(int index) => mood = moods[index];

    protected override void ShowFever(bool isOn) => isFever = isOn;

    protected override void Update()
    {
        var seconds = Time.Delta;
        pulse = Math.Max(0, pulse - seconds / PulseSeconds);
        fever = Math.Clamp(fever + (isFever ? 2 : -2) * seconds, 0, 1);
        fade = Math.Min(1, fade + seconds / FadeSeconds);
        song.Listen(Source ?? engine?.source);
        if (Reacts != null && ++framesHeard % HearEvery == 0) Reacts.UpdatePower(song.High);
        FollowLine();
        if (!isPainting && fade >= 1 && lineSeen == LineHeight && !view.IsFor(mood, LineHeight)) Run(ChangeView());
        lineSeen = LineHeight;

        if (fade < 1) wave.Spread(fade / LightsFrom);
        else wave.IsOn = false;
        Shine(view, Math.Max(0, (fade - LightsFrom) / (1 - LightsFrom)));
        Shine(before, fade < 1 ? 1 : 0);
        before.Veil = 1 - fade;
    }

    private void Shine(StageView shown, float alpha)
    {
        var now = Time.Now;
        var hit = 0.3f * pulse * pulse;
        shown[StageView.Calm] = alpha;
        shown[StageView.Near] = alpha * Math.Clamp(0.16f + 0.3f * Swing(now, 9) + 0.45f * song.Low + hit, 0, 1);
        shown[StageView.Far] = alpha * Math.Clamp(0.1f + 0.3f * Swing(now + 4, 13) + 0.4f * song.High, 0, 1);
        shown[StageView.Fever] = alpha * fever * (0.55f + 0.25f * song.Low + hit);
        shown.Veil = alpha;
    }

    /// <summary>Paints the new mood aside and then lets it fade in.</summary>
    private IEnumerator ChangeView()
    {
        var painting = PaintOn(before.Paint(mood, LineHeight));
        while (painting.MoveNext()) yield return painting.Current;
        (view, before) = (before, view);
        view.BringForward(before);
        wave.Begin(view.Picture!, line.LocalPosition.Y);
        fade = 0;
    }

    private IEnumerator PaintOn(IEnumerator steps)
    {
        isPainting = true;
        while (steps.MoveNext()) yield return steps.Current;
        isPainting = false;
    }

    private void FollowLine()
    {
        if (engine?.perfectLine is { } perfect) line.LocalPosition = new Vector3(0, perfect.LocalPosition.Y, 0);
    }

    /// <summary>From 0 to 1 and back in so many seconds.</summary>
    private static float Swing(double now, double seconds) => 0.5f + 0.5f * (float)Math.Sin(now * Math.Tau / seconds);

    /// <summary>The whole sky never flashes more than about twice a second, however fast the song is.</summary>
    public void Flash()
    {
        if (pulse <= 0) pulse = 1;
    }

    private void OnHit(TileBase tile, Vector2 position) => Flash();
}

using System.Collections;
using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>
/// A place in one mood, painted ahead in four lights that differ only in what shines. Fading between them moves the whole
/// sky, and costs no more than copying pixels; the layers themselves, drawn in each frame, would take longer than the game.
/// </summary>
internal sealed class StageView
{
    public const int Calm = 0, Near = 1, Far = 2, Fever = 3, Lights = 4;

    internal const int Width = 1080, Height = 1920;
    private const int VeilHeight = 420;
    private const float LaneWidth = 245;
    private static readonly Rect whole = new(0, 0, Width, Height);

    private readonly PictureTarget?[] pictures = new PictureTarget?[Lights];
    private readonly SpriteRenderer[] renderers = new SpriteRenderer[Lights];
    private readonly SpriteRenderer veil;
    private PictureTarget? veilPicture;
    private float density;

    /// <param name="order">What is drawn over what; a view takes as many places as it has lights.</param>
    public StageView(Node parent, int order)
    {
        for (var i = 0; i < Lights; i++) renderers[i] = Make($"Light{i}", order + i, 0);
        veil = Make("Veil", LaneOrder.Veil, (Height - VeilHeight) / 200f);

        SpriteRenderer Make(string name, int at, float y) =>
            new Node(name, parent) { LocalPosition = new Vector3(0, y, 0) }.Add<SpriteRenderer>(it => (it.Order, it.Alpha) = (at, 0));
    }

    public StageMood? Mood { get; private set; }

    /// <summary>The place at rest.</summary>
    public Sprite? Picture => renderers[Calm].Sprite;

    /// <summary>Where the keys below the line begin, in pixels from the bottom.</summary>
    public float Line { get; private set; }

    public bool IsFor(StageMood mood, float line) => Mood == mood && Line == line && density == Art.Density;

    public float this[int light]
    {
        get => renderers[light].Alpha;
        set => renderers[light].Alpha = value;
    }

    public float Veil
    {
        set => veil.Alpha = value;
    }

    /// <summary>Makes room for its pictures, which takes a moment: best done while loading.</summary>
    public void Prepare()
    {
        if (density != Art.Density) Renew();
    }

    /// <summary>Paints all lights aside, one after the other.</summary>
    public IEnumerator Paint(StageMood mood, float line)
    {
        Prepare();
        Mood = null;
        foreach (var renderer in renderers) renderer.Sprite = null;
        veilPicture!.Begin(Tint.Clear).Sprite(Art.Sprite("lanes/veil"), new Rect(0, 0, Width, VeilHeight), mood.Veil);
        veilPicture.End();
        veil.Sprite = veilPicture.Sprite;
        yield return mood.Prepare();
        // One large picture a frame, and not all of them in the one that first draws them.
        while (Art.IsUploading) yield return null;
        for (var i = 0; i < Lights; i++)
        {
            var light = i;
            yield return pictures[i]!.Paint(Tint.Black, painter => Paint(painter, mood, light, line));
            renderers[i].Sprite = pictures[i]!.Sprite;
        }
        mood.Release();
        (Mood, Line) = (mood, line);
    }

    /// <summary>Changes places with a view that lies over this one.</summary>
    public void BringForward(StageView other)
    {
        for (var i = 0; i < Lights; i++) (renderers[i].Order, other.renderers[i].Order) = (other.renderers[i].Order, renderers[i].Order);
    }

    public void Dispose()
    {
        foreach (var picture in pictures) picture?.Dispose();
        veilPicture?.Dispose();
    }

    private void Renew()
    {
        Dispose();
        density = Art.Density;
        for (var i = 0; i < Lights; i++) pictures[i] = NewPicture();
        veilPicture = new PictureTarget(Width, VeilHeight);
    }

    internal static PictureTarget NewPicture() => new(Width, Height, isOpaque: true);

    internal static void Paint(Painter painter, StageMood mood, int light, float line)
    {
        mood.Paint(painter, light);
        painter.Blend = Blend.Normal;
        painter.Sprite(Art.Sprite("stage/shade"), whole, mood.Deep);
        PaintLanes(painter, mood, line);
    }

    private static void PaintLanes(Painter painter, StageMood mood, float line)
    {
        const float left = Width / 2f - 2 * LaneWidth;
        painter.Sliced(Art.Sprite("lanes/board"), new Rect(left, 0, 4 * LaneWidth, Height), 1, mood.Veil);
        for (var lane = 0; lane < GamePlayCore.MAX_LANE; lane++)
            painter.Sprite(Art.Sprite("lanes/pad"), new Rect(left + lane * LaneWidth, line - 480, LaneWidth, 480), Tint.White);
        for (var lane = 0; lane <= GamePlayCore.MAX_LANE; lane++)
        {
            var art = Art.Sprite(lane is 0 or GamePlayCore.MAX_LANE ? "lanes/edge" : "lanes/divider");
            painter.Sprite(art, Rect.Around(new Vector2(left + lane * LaneWidth, Height / 2f), art.Size), Tint.White);
        }
    }
}

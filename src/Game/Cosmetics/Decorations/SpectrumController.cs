using System.Globalization;
using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Frame;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>An equalizer behind the lanes. A wave runs through it, and it stands taller while the player hits tiles.</summary>
public sealed class SpectrumController : Drawn
{
    private const int Columns = 16;

    /// <summary>Of a light, as a share of its column.</summary>
    private const float Width = 0.55f;

    private const float hitDuration = 1, speed = 20, step = 40, mode2_delay = 0.5f, changeModeDuration = 3;

    private readonly SpectrumContent[] listContent = new SpectrumContent[Columns];
    /// <summary>A whole row of lights, near the middle and far from it.</summary>
    private Sprite near = null!, far = null!;
    private Vector2 size;
    private int mode = 1;
    private float alpha, angle, changeModeElaspedTime;
    private double cacheTime;
    private bool isHit;
    private GamePlayCore? engine;

    internal void Lay(DecorData data, int order)
    {
        Order = order;
        size = new Vector2(data.size[0], data.size[^1]) / 100;
        alpha = data.alpha;
        near = DrawRow(data.size[0], data.colour);
        far = data.other.Length > 0 ? DrawRow(data.size[0], data.other) : near;
    }

    /// <param name="touchOn">The player touches tiles, or no longer does.</param>
    /// <param name="forceEnd">At once; otherwise the columns stay tall for a moment after the last touch.</param>
    public void NoteTouch(bool touchOn, bool forceEnd)
    {
        if (!forceEnd && touchOn == isHit) return;
        var isSoon = !forceEnd && !touchOn && Time.Now - cacheTime < hitDuration;
        cacheTime = Time.Now;
        if (!isSoon) isHit = touchOn;
    }

    protected override void Enabled()
    {
        base.Enabled();
        engine = Node.GetAbove<GamePlayCore>() ?? GamePlayCore.GetInstance(false);
        if (engine == null) return;
        engine.OnTileHit_PointerDown += OnDown;
        engine.OnTileHit_PointerUp += OnUp;
        engine.OnGameEndRound += OnRound;
    }

    protected override void Disabled()
    {
        base.Disabled();
        if (engine == null) return;
        engine.OnTileHit_PointerDown -= OnDown;
        engine.OnTileHit_PointerUp -= OnUp;
        engine.OnGameEndRound -= OnRound;
    }

    protected override void Update()
    {
        var seconds = Time.Delta;
        angle = (angle + speed * seconds) % 360;
        if ((changeModeElaspedTime += seconds) >= changeModeDuration) (changeModeElaspedTime, mode) = (0, Random.Shared.Next(3));
        for (var i = 0; i < Columns; i++) listContent[i].Show(MathF.Sin((angle + step * i) * MathF.PI / 180), isHit ? 5 : 3, mode, mode2_delay, Time.Now);
    }

    protected override void Draw(Painter painter, in Matrix3x2 view)
    {
        painter.Transform = Node.WorldMatrix * view;
        painter.Blend = Blend.Additive;
        for (var row = 0; row < SpectrumContent.numContent; row++)
        {
            DrawRow(painter, row, 1);
            DrawRow(painter, row, -1);
        }
        painter.Blend = Blend.Normal;
    }

    protected override Rect MeasureBounds() => Rect.Around(Vector2.Zero, size).Through(Node.WorldMatrix);

    /// <summary>Lights beside each other are drawn at once, which takes the processor less than each by itself.</summary>
    /// <param name="side">1 above the middle, -1 below it.</param>
    private void DrawRow(Painter painter, int row, int side)
    {
        var (width, height) = (size.X / Columns, size.Y / 2 / SpectrumContent.numContent);
        var middle = new Vector2(0, side * (row + 0.5f) * height);
        for (int from = 0, to; from < Columns; from = to + 1)
        {
            for (to = from; to < Columns && row < (side > 0 ? listContent[to].showTop : listContent[to].showBot);) to++;
            if (to == from) continue;
            painter.PushClip(new Rect((from - Columns / 2) * width, middle.Y - height / 2, (to - from) * width, height));
            painter.Sprite(row < SpectrumContent.numContent / 2 ? near : far, Rect.Around(middle, new Vector2(size.X, width * Width)), Tint.White.WithAlpha(alpha));
            painter.PopClip();
        }
    }

    private static Sprite DrawRow(float length, string colour)
    {
        var name = string.Create(CultureInfo.InvariantCulture, $"equalizer/{colour}{length}");
        var (column, light) = (length / Columns, length / Columns * Width);
        var lights = string.Concat(Enumerable.Range(0, Columns).Select(i => string.Create(CultureInfo.InvariantCulture,
            $"""<rect x="{i * column + (column - light) / 2}" width="{light}" height="{light}" rx="{light * 0.44f}"/>""")));
        Art.Define(name, string.Create(CultureInfo.InvariantCulture, $"""<svg xmlns="http://www.w3.org/2000/svg" width="{length}" height="{light}" fill="{colour}">{lights}</svg>"""));
        return Art.Sprite(name);
    }

    private void OnDown(TileBase tile, Vector2 place) => NoteTouch(true, false);

    private void OnUp(TileBase tile, Vector2 place) => NoteTouch(true, true);

    private void OnRound(int round) => NoteTouch(false, false);
}

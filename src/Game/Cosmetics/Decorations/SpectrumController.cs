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
    private const float hitDuration = 1, speed = 20, step = 40, mode2_delay = 0.5f, changeModeDuration = 3;

    private readonly SpectrumContent[] listContent = new SpectrumContent[Columns];
    private readonly Placement[] lights = new Placement[Columns * 2 * SpectrumContent.numContent];
    private Sprite segment = null!;
    private uint near, far;
    private Vector2 size;
    private int count, mode = 1;
    private float angle, changeModeElaspedTime;
    private double cacheTime;
    private bool isHit;
    private GamePlayCore? engine;

    internal void Lay(DecorData data, int order)
    {
        Order = order;
        segment = Art.Sprite("ui/round");
        size = new Vector2(data.size[0], data.size[^1]) / 100;
        (near, far) = (Tint.Parse(data.colour).WithAlpha(data.alpha).Packed, Tint.Parse(data.other.Length > 0 ? data.other : data.colour).WithAlpha(data.alpha).Packed);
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
        count = 0;
        for (var i = 0; i < Columns; i++)
        {
            listContent[i].Show(MathF.Sin((angle + step * i) * MathF.PI / 180), isHit ? 5 : 3, mode, mode2_delay, Time.Now);
            var x = (i - (Columns - 1) / 2f) * size.X / Columns;
            for (var k = 0; k < SpectrumContent.numContent; k++)
            {
                var y = (k + 0.5f) * size.Y / 2 / SpectrumContent.numContent;
                if (k < listContent[i].showTop) Light(x, y, k);
                if (k < listContent[i].showBot) Light(x, -y, k);
            }
        }
    }

    protected override void Draw(Painter painter, in Matrix3x2 view)
    {
        painter.Transform = Node.WorldMatrix * view;
        painter.Blend = Blend.Additive;
        painter.Sprites(segment, lights.AsSpan(0, count));
        painter.Blend = Blend.Normal;
    }

    protected override Rect MeasureBounds() => Rect.Around(Vector2.Zero, size).Through(Node.WorldMatrix);

    private void Light(float x, float y, int height) =>
        lights[count++] = new Placement(new Vector2(x, y), 0.55f * size.X / Columns * segment.PixelsPerUnit / segment.Size.X, 0, height < SpectrumContent.numContent / 2 ? near : far);

    private void OnDown(TileBase tile, Vector2 place) => NoteTouch(true, false);

    private void OnUp(TileBase tile, Vector2 place) => NoteTouch(true, true);

    private void OnRound(int round) => NoteTouch(false, false);
}

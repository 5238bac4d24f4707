using System.Numerics;
using Game.Cosmetics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Ui;
using Stage.World;

namespace Game.LiveOps;

/// <summary>Snow or petals fall over the menu for a while when the player comes. Then it rests, for a menu at rest costs nothing.</summary>
internal sealed class MenuAir : Graphic
{
    private const float Seconds = 14, FadeSeconds = 4, UnitPixels = 100;

    private Flake[] flakes = [];
    private Placement[] placements = [];
    private Sprite sprite = Art.Sprite("fx/dot");
    private float age;

    public MenuAir() => IsTarget = false;

    public void Fall(AirData air, Sprite picture)
    {
        (sprite, age) = (picture, 0);
        flakes = new Flake[Math.Min(air.limit, AirData.Most)];
        placements = new Placement[flakes.Length];
        var (one, other) = (Tint.Parse(air.colour), air.other.Length > 0 ? Tint.Parse(air.other) : Tint.Parse(air.colour));
        var area = Box.Area;
        for (var i = 0; i < flakes.Length; i++)
        {
            var way = MathF.PI / 180 * (air.direction + Random.Shared.Between(-air.spread, air.spread) / 2);
            flakes[i] = new Flake
            {
                // They come in over the edge, one after the other.
                Place = new Vector2(Random.Shared.Between(area.Left, area.Right), MathF.Sin(way) < 0 ? Random.Shared.Between(area.Top, area.Top + area.Height) : Random.Shared.Between(area.Bottom - area.Height, area.Bottom)),
                Speed = new Vector2(MathF.Cos(way), MathF.Sin(way)) * Random.Shared.Between(air.speed[0], air.speed[^1]) * UnitPixels,
                Scale = Random.Shared.Between(air.size[0], air.size[^1]) * UnitPixels * picture.PixelsPerUnit / picture.Size.X,
                Spin = Random.Shared.Between(-air.spin, air.spin) * MathF.PI / 180,
                Colour = Tint.Lerp(one, other, Random.Shared.NextSingle()),
            };
        }
        IsOn = true;
    }

    protected override void Update()
    {
        var seconds = Math.Min(Time.RealDelta, 0.1f);
        if ((age += seconds) > Seconds + FadeSeconds)
        {
            IsOn = false;
            return;
        }
        var area = Box.Area;
        for (var i = 0; i < flakes.Length; i++)
        {
            ref var flake = ref flakes[i];
            flake.Place += flake.Speed * seconds;
            flake.Angle += flake.Spin * seconds;
            if (flake.Speed.Y < 0 && flake.Place.Y < area.Bottom) flake.Place.Y += area.Height;
            else if (flake.Speed.Y > 0 && flake.Place.Y > area.Top) flake.Place.Y -= area.Height;
            if (flake.Place.X < area.Left) flake.Place.X += area.Width;
            else if (flake.Place.X > area.Right) flake.Place.X -= area.Width;
            var alpha = 0.8f * Math.Clamp((Seconds + FadeSeconds - age) / FadeSeconds, 0, 1);
            placements[i] = new Placement(flake.Place, flake.Scale, flake.Angle, flake.Colour.WithAlpha(alpha).Packed);
        }
    }

    protected override void Draw(Painter painter, in Rect area) => painter.Sprites(sprite, placements);

    private struct Flake
    {
        public Vector2 Place, Speed;
        public float Scale, Angle, Spin;
        public Tint Colour;
    }
}

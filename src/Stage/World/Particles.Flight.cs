using System.Numerics;
using Stage.Drawing;
using Stage.Frame;

namespace Stage.World;

// The life of particles, from birth to the drawing of each frame.
public sealed partial class Particles
{
    /// <summary>Steps from one colour to the other: few, so that the processor can keep the picture in each.</summary>
    private const int Shades = 8;

    private static Placement[] placements = new Placement[256];
    private float time, owed;

    protected override void Update()
    {
        var step = Time.Delta * PlaySpeed;
        if (step <= 0) return;
        Fly(step);
        if (IsPlaying) LetOut(step);
    }

    protected override int ShapeVersion => count > 0 ? (int)Time.FrameCount : -1;

    protected override Rect MeasureBounds()
    {
        if (count == 0) return default;
        Vector2 min = particles[0].Position, max = min;
        var size = 0f;
        foreach (ref readonly var particle in Live)
        {
            min = Vector2.Min(min, particle.Position);
            max = Vector2.Max(max, particle.Position);
            size = Math.Max(size, particle.Size);
        }
        // Twice the size leaves room for growth and turning.
        var area = Rect.Between(min, max).Grown(size * 2);
        return IsLocal ? area.Through(Node.WorldMatrix) : area;
    }

    protected internal override void Draw(Painter painter, in Matrix3x2 view)
    {
        painter.Transform = IsLocal ? Node.WorldMatrix * view : view;
        painter.Blend = Blend;
        if (placements.Length < count) placements = new Placement[count * 2];
        for (var picture = 0; picture < Sprites.Length; picture++)
        {
            var sprite = Sprites[picture];
            var unit = sprite.PixelsPerUnit / sprite.Size.X;
            var shown = 0;
            foreach (ref readonly var particle in Live)
            {
                if (particle.Picture != picture) continue;
                var part = particle.Age / particle.Lifetime;
                var tint = particle.Colour;
                if (AlphaOverLife != null) tint = tint.WithAlpha(tint.A * AlphaOverLife.At(part));
                if (ColoursOverLife.Length > 0) tint *= ColourAt(part);
                if (tint.A <= 0.002f) continue;
                var size = particle.Size * (SizeOverLife?.At(part) ?? 1);
                placements[shown++] = new Placement(particle.Position, size * unit, particle.Angle * MathF.PI / 180, tint.Packed);
            }
            painter.Sprites(sprite, placements.AsSpan(0, shown));
        }
        painter.Blend = Blend.Normal;
    }

    private void Fly(float step)
    {
        var pull = Gravity * GravityFactor * step;
        for (var i = 0; i < count;)
        {
            ref var particle = ref particles[i];
            particle.Remaining -= step;
            if (particle.Remaining <= 0)
            {
                particle = particles[--count];
                continue;
            }
            particle.Velocity += pull;
            var pace = SpeedOverLife?.At(particle.Age / particle.Lifetime) ?? 1;
            particle.Position += particle.Velocity * (pace * step);
            particle.Angle += particle.Spin * step;
            i++;
        }
    }

    private void LetOut(float step)
    {
        var from = time;
        time += step;
        if (time <= 0) return;
        owed += Rate * (time - Math.Max(0, from));
        for (; owed >= 1; owed--)
            // Those that were due earlier in the frame have flown a little already.
            if (count < Limit) Add(Rate > 0 ? Math.Min(step, (owed - 1) / Rate) : 0);

        foreach (var burst in Bursts)
        for (var cycle = 0; cycle < burst.Cycles; cycle++)
        {
            var due = burst.Time + cycle * burst.Interval;
            if (due < Duration && due < time && due >= from) Emit((int)MathF.Round(burst.Count.Pick(random)));
        }

        if (time < Duration) return;
        if (Loops) time = 0;
        else IsPlaying = false;
    }

    private void Add(float age)
    {
        if (particles.Length <= count) Array.Resize(ref particles, Math.Max(Limit, 16));
        Shape.Pick(random, ShapeFactor, out var place, out var way);
        var matrix = Node.WorldMatrix;
        if (!IsLocal)
        {
            place = Vector2.Transform(place, matrix);
            way = Vector2.TransformNormal(way, matrix);
            way = way.LengthSquared() > 0 ? Vector2.Normalize(way) : default;
        }
        var lifetime = Math.Max(0.001f, Lifetime.Pick(random));
        var velocity = way * (Speed.Pick(random) * SpeedFactor);
        particles[count++] = new Particle
        {
            Position = place + velocity * age,
            Velocity = velocity,
            Lifetime = lifetime,
            Remaining = lifetime - age,
            Size = Size.Pick(random) * SizeFactor,
            Angle = Angle.Pick(random),
            Spin = Spin.Pick(random),
            Colour = OtherColour is { } other ? Tint.Lerp(Colour, other, (int)(random.NextSingle() * Shades) / (Shades - 1f)) : Colour,
            Picture = Sprites.Length > 1 ? random.Next(Sprites.Length) : 0,
        };
    }

    private Tint ColourAt(float part)
    {
        var place = Math.Clamp(part, 0, 1) * (ColoursOverLife.Length - 1);
        var step = Math.Min((int)place, ColoursOverLife.Length - 1);
        return Tint.Lerp(ColoursOverLife[step], ColoursOverLife[Math.Min(step + 1, ColoursOverLife.Length - 1)], place - step);
    }
}

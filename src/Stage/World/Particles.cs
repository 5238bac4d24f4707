using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;

namespace Stage.World;

/// <summary>A source of small short-lived pictures: sparks, snow, stars.</summary>
/// <remarks>All copies of a sprite are drawn in one call, and none is made or freed while playing.</remarks>
public sealed partial class Particles : Drawn
{
    private Particle[] particles = [];
    private Random random = new();
    private int? seed;
    private int count;

    public Sprite? Sprite
    {
        get => Sprites.Length > 0 ? Sprites[0] : null;
        set => Sprites = value == null ? [] : [value];
    }

    /// <summary>Each particle shows one of them.</summary>
    public Sprite[] Sprites { get; set; } = [];

    public Blend Blend { get; set; }

    /// <summary>Seconds of one round. After it a looping source starts again, others end.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>Plays whenever its node appears.</summary>
    public bool PlaysOnShow { get; set; } = true;

    /// <summary>Seconds from playing to the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    public ParticleBurst[] Bursts { get; set; } = [];

    /// <summary>Never more alive than this.</summary>
    public int Limit { get; set; } = 100;

    public ParticleShape Shape { get; set; } = ParticleShape.Point;

    /// <summary>Seconds that a particle lives.</summary>
    public Between Lifetime { get; set; } = 1;

    /// <summary>Units a second at birth.</summary>
    public Between Speed { get; set; } = 1;

    /// <summary>Width in units at birth.</summary>
    public Between Size { get; set; } = 0.2f;

    /// <summary>Degrees at birth.</summary>
    public Between Angle { get; set; }

    /// <summary>Degrees a second.</summary>
    public Between Spin { get; set; }

    public Tint Colour { get; set; } = Tint.White;

    /// <summary>When set, each particle takes a colour between <see cref="Colour"/> and this one.</summary>
    public Tint? OtherColour { get; set; }

    /// <summary>Units a second, each second; negative falls.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>Factors over a particle's life, from 0 to 1; none keeps it as it was born.</summary>
    public Curve? SizeOverLife { get; set; }

    /// <inheritdoc cref="SizeOverLife"/>
    public Curve? AlphaOverLife { get; set; }

    /// <inheritdoc cref="SizeOverLife"/>
    public Curve? SpeedOverLife { get; set; }

    /// <summary>Colours that a particle passes through in even steps, multiplied with its own.</summary>
    public Tint[] ColoursOverLife { get; set; } = [];

    /// <summary>How fast its time runs.</summary>
    public float PlaySpeed { get; set; } = 1;

    /// <summary>Particles move along with the node instead of staying where they are in the world.</summary>
    public bool IsLocal { get; set; }

    /// <summary>Factors that scale the whole effect without touching its settings.</summary>
    public float SizeFactor { get; set; } = 1;

    /// <inheritdoc cref="SizeFactor"/>
    public float SpeedFactor { get; set; } = 1;

    /// <inheritdoc cref="SizeFactor"/>
    public float GravityFactor { get; set; } = 1;

    /// <inheritdoc cref="SizeFactor"/>
    public float ShapeFactor { get; set; } = 1;

    /// <summary>With a seed an effect looks the same each time it plays.</summary>
    public int? Seed
    {
        get => seed;
        set
        {
            seed = value;
            random = value is { } fixedSeed ? new Random(fixedSeed) : new Random();
        }
    }

    /// <summary>New particles are still to come.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Playing, or with particles still in flight.</summary>
    public bool IsActive => IsPlaying || count > 0;

    public int Count => count;

    /// <summary>The particles in flight, to read and to change in place. One whose <see cref="Particle.Remaining"/> is 0 goes with the next frame.</summary>
    public Span<Particle> Live => particles.AsSpan(0, count);

    /// <summary>Starts it anew, by default with all particles below its node.</summary>
    public void Play(bool withChildren = true)
    {
        if (seed is { } fixedSeed) random = new Random(fixedSeed);
        IsPlaying = true;
        time = -Delay;
        owed = 0;
        if (withChildren) ForChildren(static (it, _) => it.Play(false), false);
    }

    /// <summary>Lets no more particles out; those in flight live on unless they are cleared too.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        IsPlaying = false;
        if (clear) count = 0;
        if (withChildren) ForChildren(static (it, cleared) => it.Stop(false, cleared), clear);
    }

    /// <summary>Lets some out at once, playing or not.</summary>
    public void Emit(int amount)
    {
        for (; amount > 0 && count < Limit; amount--) Add(0);
    }

    protected override void Enabled()
    {
        base.Enabled();
        if (particles.Length < Limit) Array.Resize(ref particles, Limit);
        if (PlaysOnShow) Play(false);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Stop(false, true);
    }

    private void ForChildren(Action<Particles, bool> call, bool value)
    {
        for (var i = 0; i < Node.Children.Count; i++) Visit(Node.Children[i], call, value);

        static void Visit(Node node, Action<Particles, bool> call, bool value)
        {
            for (var i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is Particles { IsDestroyed: false } below) call(below, value);
            for (var i = 0; i < node.Children.Count; i++) Visit(node.Children[i], call, value);
        }
    }
}

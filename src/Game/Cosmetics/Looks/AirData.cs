using System.Numerics;
using Stage.Drawing;
using Stage.Tweens;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>What drifts through the air of a place: snow, petals, bubbles. Few and slow, so that nobody takes them for something to play.</summary>
internal sealed class AirData
{
    /// <summary>As much as the lake's fireflies may cost, and a little for weather.</summary>
    internal const int Most = 40;

    public string art = "fx/dot";
    public string colour = "#FFFFFF", other = "";
    public bool add;
    public float rate = 3, direction = 90, spread = 30, spin;
    public int limit = 20;

    /// <summary>It moves with the song.</summary>
    public bool reacts;

    /// <summary>Where they begin, in units of 100 pixels from the middle of the screen.</summary>
    public float[] at = [0, 0], area = [10.4f, 12];

    /// <summary>From and to.</summary>
    public float[] speed = [0.2f, 0.5f], life = [4, 7], size = [0.06f, 0.14f];

    public Particles AddTo(Stage.Nodes.Node parent, string name, LookArt files) =>
        new Stage.Nodes.Node(name, parent) { LocalPosition = new Vector3(at[0], at[1], 0) }.Add<Particles>(it =>
        {
            it.Sprite = files.Sprite(art);
            (it.Blend, it.Order, it.IsLocal) = (add ? Blend.Additive : Blend.Normal, Gameplay.Engine.LaneOrder.Lanes, true);
            (it.Loops, it.Rate, it.Limit) = (true, rate, Math.Clamp(limit, 1, Most));
            it.Shape = ParticleShape.Box(area[0], area[1]) with { Direction = direction, Spread = spread };
            (it.Speed, it.Lifetime, it.Size) = (Range(speed), Range(life), Range(size));
            if (spin != 0) (it.Angle, it.Spin) = (new Between(0, 360), new Between(-spin, spin));
            it.Colour = Tint.Parse(colour);
            if (other.Length > 0) it.OtherColour = Tint.Parse(other);
            it.AlphaOverLife = new Curve((0, 0), (0.15f, 0.8f), (0.8f, 0.8f), (1, 0));
        });

    private static Between Range(float[] values) => new(values[0], values[^1]);
}

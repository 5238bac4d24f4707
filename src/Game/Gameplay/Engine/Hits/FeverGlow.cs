using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>In fever the edges of the lanes burn in its colour and flare with the hits.</summary>
public sealed class FeverGlow : Component
{
    private const float Burning = 0.6f, Flare = 0.3f, FlareTime = 0.6f, Opening = 0.7f;

    /// <summary>
    /// Light that adds up takes the processor many times as long as colour that covers, and these lights fill the screen. With the
    /// night's own colour mixed in, one looks like the other.
    /// </summary>
    private static readonly Tint night = new(0.2f, 0.15f, 0.45f);

    private readonly SpriteRenderer[] edges = new SpriteRenderer[2];
    private SpriteRenderer dawn = null!;
    private GamePlayCore gamePlay = null!;
    private Glide strength = new(0), flare = new(0), opening = new(0);
    private Tint colour = Tint.White;

    /// <param name="view">Travels with the camera.</param>
    public static void Build(Node view)
    {
        var node = new Node("FeverGlow", view);
        var glow = node.Add<FeverGlow>();
        for (var i = 0; i < glow.edges.Length; i++)
            glow.edges[i] = Light(new Vector3(i == 0 ? -5.2f : 5.2f, 0, 0), LaneOrder.Flash + 5);
        glow.dawn = Light(new Vector3(0, -4.8f, 0), LaneOrder.Flash + 6);

        SpriteRenderer Light(Vector3 place, int order) => new Node("Light", node) { LocalPosition = place }.Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite("fx/glow");
            it.Order = order;
            it.Alpha = 0;
        });
    }

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        gamePlay.OnTileHit_PointerDown += Flicker;
        this.Hear(MessageBusType.FeverModeColor, OnFever);
    }

    protected override void Disabled()
    {
        gamePlay.OnTileHit_PointerDown -= Flicker;
    }

    protected override void Update()
    {
        var burning = strength.Now;
        if (burning <= 0 && edges[0].Alpha <= 0) return;
        var breath = 1 + 0.12f * (float)Math.Sin(Time.Now * 2.4);
        var alpha = burning * (Burning * breath + Flare * flare.Now);
        foreach (var edge in edges)
        {
            edge.Colour = colour.WithAlpha(alpha);
            edge.Node.LocalScale = new Vector2(0.55f + 0.25f * flare.Now, 6.5f);
        }
        dawn.Colour = colour.WithAlpha(opening.Now);
        dawn.Node.LocalScale = new Vector2(7, 7.5f - 4 * opening.Now);
    }

    private void OnFever(Message message)
    {
        if (message.data is not Tint to) return;
        if (to == Tint.White)
        {
            strength.To(0, 0.6f);
            return;
        }
        colour = new Tint(Math.Min(1, to.R + night.R), Math.Min(1, to.G + night.G), Math.Min(1, to.B + night.B));
        strength.To(1, 0.3f);
        opening.Set(1);
        opening.To(0, Opening);
    }

    private void Flicker(TileBase tile, Vector2 position)
    {
        // Large lights that follow every hit of a fast song would be a strain: one at a time.
        if (strength.End <= 0 || !flare.IsOver) return;
        flare.Set(1);
        flare.To(0, FlareTime);
    }
}

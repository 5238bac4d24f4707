using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A short light over each tile that was played to its end says that nothing is left to do on it.</summary>
public sealed class DoneLights : Component
{
    private const int Most = 8;
    private const float Seconds = 0.18f, Strength = 0.75f, Growth = 0.08f;

    private readonly SpriteRenderer[] lights = new SpriteRenderer[Most];
    private readonly double[] started = new double[Most];
    private GamePlayCore gamePlay = null!;
    private int next;

    /// <param name="field">Stands still while the camera passes, like the tiles.</param>
    public static void Build(Node field)
    {
        var node = new Node("DoneLights", field);
        var done = node.Add<DoneLights>();
        for (var i = 0; i < Most; i++)
        {
            done.lights[i] = node.Picture("Light", "tiles/done", LaneOrder.Tiles + 8);
            (done.lights[i].Mode, done.lights[i].Blend, done.lights[i].IsOn) = (SpriteMode.Sliced, Blend.Additive, false);
        }
    }

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        gamePlay.OnTileHit_Completed += Shine;
    }

    protected override void Disabled() => gamePlay.OnTileHit_Completed -= Shine;

    protected override void Update()
    {
        for (var i = 0; i < Most; i++)
        {
            if (!lights[i].IsOn) continue;
            var part = (float)(Time.Now - started[i]) / Seconds;
            lights[i].IsOn = part < 1;
            lights[i].Alpha = Strength * (1 - Math.Min(part, 1));
            lights[i].Node.LocalScale = new Vector2(1 + Growth * Ease.OutCubic.At(Math.Min(part, 1)));
        }
    }

    /// <summary>A path has no box to light up, and a broken tile none that is left.</summary>
    private void Shine(TileBase tile)
    {
        if (tile is SlideTile or TileRed || !tile.IsPlayedOut) return;
        var light = lights[next];
        started[next] = Time.Now;
        next = (next + 1) % Most;
        var size = new Vector2(tile.tileSizeX, tile.GetYTop() - tile.Node.Position.Y);
        light.Size = size;
        light.Node.Position = new Vector3(tile.Node.Position.X, tile.Node.Position.Y + size.Y / 2, 0);
        light.Alpha = Strength;
        light.IsOn = true;
    }
}

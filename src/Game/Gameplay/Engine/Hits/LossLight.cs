using System.Numerics;
using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Shows on which tile a run was lost: a rim of light around it, which stays until the run goes on, and a short shake of the view.</summary>
public sealed class LossLight : Component
{
    private const float Around = 0.43f, ShakeSeconds = 0.18f, ShakeSize = 0.1f, In = 0.12f, Out = 0.25f;

    private SpriteRenderer rim = null!;
    private GamePlayCore gamePlay = null!;
    private Glide alpha = new(0);
    private double shakenAt = double.MinValue;

    /// <param name="field">Stands still while the camera passes, like the tiles.</param>
    public static void Build(Node field)
    {
        var node = new Node("LossLight", field);
        var light = node.Add<LossLight>();
        light.rim = node.Picture("Rim", "tiles/rim", LaneOrder.Tiles + 9);
        (light.rim.Mode, light.rim.Alpha) = (SpriteMode.Sliced, 0);
    }

    public void Show(TileBase tile)
    {
        tile.LoseEffect();
        // Of a long path only the foot counts.
        var height = tile is SlideTile ? tile.tileSizeY : tile.GetYTop() - tile.Node.Position.Y;
        var x = gamePlay.GetLaneX(tile.lane) + (tile.LanesWide - 1) * 0.5f * gamePlay.tileSizeX;
        rim.Size = new Vector2(tile.tileSizeX + 2 * Around, height + 2 * Around);
        rim.Node.Position = new Vector3(x, tile.Node.Position.Y + height / 2, 0);
        alpha.To(1, In);
        shakenAt = Time.Now;
    }

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        gamePlay.OnGameStart += Hide;
        gamePlay.OnAudioResume += Hide;
        gamePlay.OnEndGame += Hide;
    }

    protected override void Disabled()
    {
        gamePlay.OnGameStart -= Hide;
        gamePlay.OnAudioResume -= Hide;
        gamePlay.OnEndGame -= Hide;
        if (gamePlay.cam is { } cam) cam.Shift = default;
    }

    protected override void Update()
    {
        rim.Alpha = alpha.Now;
        if (gamePlay.cam is not { } cam) return;
        var part = (float)((Time.Now - shakenAt) / ShakeSeconds);
        if (part < 1) cam.Shift = new Vector2(ShakeSize * (1 - part) * MathF.Cos(part * 6 * MathF.PI), 0);
        else if (cam.Shift != default) cam.Shift = default;
    }

    private void Hide(int loop) => Hide();

    private void Hide() => alpha.To(0, Out);
}

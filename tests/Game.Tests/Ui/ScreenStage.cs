using Game.Cosmetics;
using Game.Profile;
using Game.Tests.Gameplay;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Tests.Ui;

/// <summary>The whole game with a screen in memory, drawn by the processor with the shipped font, alike on every machine.</summary>
internal sealed class ScreenStage : IDisposable
{
    private readonly Display display;

    /// <param name="scale">Pixels of its pictures in one pixel of the phone.</param>
    public ScreenStage(float scale = 1 / 3f)
    {
        Game = new SceneRig();
        // The mascot has shown this player around.
        PlayerDataService.Instance.isOnBoard1stHomeDone = true;
        display = Display.InMemory((int)(Screen.Width * scale), (int)(Screen.Height * scale));
        Screen.Open(display);
        // Only the frames that are looked at are drawn.
        display.IsSeen = false;
    }

    public SceneRig Game { get; }

    public Picture Take()
    {
        display.IsSeen = true;
        display.Redraw();
        Game.Seconds(1 / 60d);
        display.IsSeen = false;
        return display.Capture();
    }

    /// <summary>Compares with the picture on record. The sky of a song and the dust in its air move as they like, and are left out.</summary>
    public void Check(string name)
    {
        var moving = SceneTree.FindAll<Particles>().Select(static it => it.Node).Concat(SceneTree.FindAll<PaintedStage>().Select(static it => it.Node)).Where(static it => it.IsOn).ToArray();
        foreach (var node in moving) node.IsOn = false;
        using var picture = Take();
        foreach (var node in moving) node.IsOn = true;
        Shots.Check(name, picture);
    }

    public void Dispose()
    {
        Game.Dispose();
        Screen.Close();
        display.Dispose();
        Art.Density = 1;
    }
}

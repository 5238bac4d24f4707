using Game.App;
using Game.Tests.Gameplay;
using Stage.Drawing;
using Stage.Hosting;
using Stage.Nodes;
using Stage.Ui;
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

    /// <summary>Compares with the picture on record. Dust in the air flies as it likes, and is left out.</summary>
    public void Check(string name)
    {
        var dust = SceneTree.FindAll<Particles>().FindAll(static it => it.Node.IsOn);
        foreach (var cloud in dust) cloud.Node.IsOn = false;
        using var picture = Take();
        foreach (var cloud in dust) cloud.Node.IsOn = true;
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

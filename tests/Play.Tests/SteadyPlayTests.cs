using Game.Tests.Content;
using Stage.Drawing;

namespace Game.Tests.Gameplay;

public sealed class SteadyPlayTests
{
    [Fact]
    public void AllocatesNothingDrawingIncluded()
    {
        var shipped = ShippedSong.All.Single(song => song.Chart == "turkish-march.mid");
        using var display = Display.InMemory(135, 240);
        using var rig = new PlayRig(1 / 20d) { Song = shipped.Record() };
        Screen.Open(display);
        rig.Engine.isAutoplay = rig.Engine.fever!.enable = true;
        // Fever from the first hit to the last.
        rig.Engine.fever.numKeepCombo = -1;
        rig.Start(shipped.Notes(rig.Song), shipped.Seconds);
        // By then every kind of tile and light has been seen once.
        rig.PlayTo(60);
        rig.Stage.Step = 1 / 60d;
        rig.PlayTo(61);
        var least = rig.Stage.LeastAllocated();
        Screen.Close();
        least.ShouldBe(0);
        rig.Engine.IsInFeverMode().ShouldBeTrue();
    }
}

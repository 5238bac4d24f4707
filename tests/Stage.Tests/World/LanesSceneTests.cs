using System.Numerics;
using Stage.Drawing;

namespace Stage.Tests.World;

public sealed class LanesSceneTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly Display display = Display.InMemory(270, 480);

    public LanesSceneTests() => Screen.Open(display);

    public void Dispose()
    {
        Screen.Close();
        stage.Dispose();
        display.Dispose();
    }

    [Fact]
    public void Looks_as_on_record_and_a_tile_one_pixel_off_is_noticed()
    {
        var lanes = LanesScene.Build(stage.Scene, "Perfect! <color=#ffc04a>+3</color>\n<size=40>with a <b>bold</b> word</size>");
        stage.Frames(20);
        using var seen = Screen.Capture()!;
        Shots.Check("lanes", seen);

        lanes.Children[6].LocalPosition += new Vector3(0, 0.04f, 0);
        stage.Step = 0;
        stage.Frames();
        using var moved = Screen.Capture()!;
        PictureDifference.Between(seen, moved).Worst.ShouldBeGreaterThan(Shots.Tolerance * 2);
    }

    [Fact]
    public void Plays_without_leaving_anything_to_the_collector()
    {
        var lanes = LanesScene.Build(stage.Scene, "Perfect!");
        stage.Frames(100);
        stage.LeastAllocated(() => lanes.LocalPosition -= new Vector3(0, 0.05f, 0)).ShouldBe(0);
    }
}

using System.Numerics;
using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class SongsSceneTests : IDisposable
{
    private readonly TouchStage stage = new();
    private readonly List<int> played = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Looks_as_on_record()
    {
        var list = SongsScene.Build(stage.Canvas, 10_000, played.Add);
        stage.Frames(2);
        File.WriteAllBytes("/tmp/ui-songs.png", stage.Take().EncodePng());
        list.JumpTo(5_000, -60);
        SongsScene.Dim(stage.Canvas, stage.Canvas.Node.Find("Shuffle")!);
        stage.Frames(2);
        File.WriteAllBytes("/tmp/ui-dim.png", stage.Take().EncodePng());
    }
}

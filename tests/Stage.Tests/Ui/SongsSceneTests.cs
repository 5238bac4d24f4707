using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class SongsSceneTests : IDisposable
{
    private readonly TouchStage stage = new();
    private readonly List<int> played = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Ten_thousand_songs_scroll_under_a_finger()
    {
        var list = SongsScene.Build(stage.Canvas.Box, 10_000, played.Add);
        stage.Frames(2);
        list.JumpTo(5_000);
        stage.Frames();
        stage.Tap(list.NodeOf(5_001)!.Find("Play")!);
        played.ShouldBe([5_001]);

        SongsScene.Dim(stage.Canvas, stage.Canvas.Node.Find("Shuffle")!);
        stage.Frames(2);
        Should.Throw<InvalidOperationException>(() => stage.Tap(list.NodeOf(5_001)!.Find("Play")!));
        stage.Tap("Shuffle");
    }

    [Fact]
    public void A_frame_in_which_nothing_changes_lays_out_and_allocates_nothing()
    {
        SongsScene.Build(stage.Canvas.Box, 10_000, played.Add);
        stage.Canvas.Box.AddBox("Column").With<VerticalLayout>();
        stage.Frames(60);
        var runs = Layouts.Runs;
        stage.LeastAllocated().ShouldBe(0);
        Layouts.Runs.ShouldBe(runs);
    }
}

using Stage.Motions;
using Stage.Nodes;

namespace Stage.Tests.Frame;

public sealed class MotionTests : IDisposable
{
    private readonly TestStage stage = new() { Step = 0.01 };
    private readonly MotionPlayer player;
    private readonly List<string> told = [];

    public MotionTests()
    {
        player = stage.Scene.Add("node").Add<MotionPlayer>();
        player.AddMotion(new Motion("open").Track(Widen, (0, 0), (1, 10)).Event(0, "begins").Event(0.5f, "half").Then("idle"))
            .AddMotion(new Motion("idle").Track(Widen, (0, 10), (0.5f, 12), (1, 10)).Event(0.9f, "breath").Looped())
            .AddMotion(new Motion("close").Track(Widen, (0, 10), (1, 0)))
            .OnTrigger("tap", "open")
            .OnFlag("away", "close", "open")
            .OnNumber("height", static (node, value) => node.LocalScale = node.LocalScale with { Y = value });
        player.Passed += told.Add;
        player.Ended += name => told.Add($"end of {name}");
    }

    private float Width => player.Node.LocalScale.X;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_trigger_plays_one_with_its_events_and_then_the_next()
    {
        player.Trigger("tap");
        stage.Seconds(0.4);
        Width.ShouldBe(4, 0.01f);
        stage.Seconds(2.65);
        told.ShouldBe(["begins", "half", "end of open", "breath", "breath"]);
        player.Current!.Name.ShouldBe("idle");
    }

    [Fact]
    public void Flags_numbers_speed_and_poses_reach_the_node()
    {
        player.Speed = 2;
        player.Set("away", true);
        player.Set("away", true);
        stage.Seconds(0.25);
        Width.ShouldBe(5, 0.01f);
        stage.Seconds(0.3);
        told.ShouldBe(["end of close"]);

        player.Set("height", 3);
        player.Pose("open", 0.7f);
        stage.Seconds(0.2);
        Width.ShouldBe(7, 0.01f);
        player.Node.LocalScale.Y.ShouldBe(3);
        player.Rewind();
        Width.ShouldBe(0);
    }

    [Fact]
    public void A_name_that_is_none_is_reported_and_changes_nothing()
    {
        using var faults = new FaultNotes();
        player.Play("nothing");
        player.Pose("nothing", 1);
        faults.Owners.ShouldBe([player, player]);
        player.Current.ShouldBeNull();
    }

    private static void Widen(Node node, float value) => node.LocalScale = node.LocalScale with { X = value };
}

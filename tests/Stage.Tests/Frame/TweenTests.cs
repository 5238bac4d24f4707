/*
 * Checks how tweens and sequences keep time, end, stop, loop and report, on a stage that moves
 * 0.01 seconds a frame unless a test sets another step. The setters write to captured locals,
 * which the tests read after moving the stage. Tolerances are about as wide as one frame's change,
 * while end values are compared exactly.
 */
using System.Numerics;
using Stage.Tweens;
using Stage.Ui;

namespace Stage.Tests.Frame;

public sealed class TweenTests : IDisposable
{
    private readonly TestStage stage = new() { Step = 0.01 };

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0.007)]
    [InlineData(0.3)]
    public void It_ends_exactly_on_its_target_at_any_frame_rate(double step)
    {
        stage.Step = step;
        var node = stage.Scene.Add("node");
        var ended = 0;
        node.MoveLocalTo(new Vector3(1, 2, 3), 1).Delay(0.5f).Ease(Ease.OutBack).OnDone(() => ended++);
        // Delay and move take 0.5 + 1 = 1.5 seconds, so 1.3 lies before the end and 2.0 after it.
        stage.Seconds(1.3);
        ended.ShouldBe(0);
        stage.Seconds(0.7);
        node.LocalPosition.ShouldBe(new Vector3(1, 2, 3));
        ended.ShouldBe(1);
    }

    [Fact]
    public void Stopping_by_target_or_id_leaves_or_completes()
    {
        var (left, completed) = (0f, 0f);
        Tween.Number(0, 1, 1, value => left = value, "left").Ease(Ease.Linear);
        Tween.Number(0, 1, 1, value => completed = value).Id("completed");
        stage.Seconds(0.5);
        Tween.Stop("left").ShouldBe(1);
        Tween.Stop("completed", complete: true).ShouldBe(1);
        // A tween that had not really stopped would carry left on to 1 in this second.
        stage.Seconds(1);
        left.ShouldBe(0.5f, 0.011f);
        completed.ShouldBe(1);
    }

    [Fact]
    public void Stopping_a_node_stops_what_moves_its_parts()
    {
        var node = stage.Scene.Add("Card");
        var group = node.Add<Group>();
        group.FadeTo(0, 1);
        new Sequence().Then(group.FadeTo(0, 1)).Then(node.ScaleTo(2, 1));
        stage.Frames();
        // Three tweens were made, but the two inside the sequence do not count one by one.
        Tween.Stop(node).ShouldBe(2);
        Tween.IsRunning(node).ShouldBeFalse();
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_time_and_swings_back()
    {
        var value = 0f;
        var calls = new List<string>();
        new Sequence()
            .Then(Tween.Number(0, 1, 1, it => value = it).Ease(Ease.Linear))
            .Call(() => calls.Add("one"))
            .Interval(1)
            .Then(Tween.Number(1, 5, 1, it => value = it).Ease(Ease.Linear))
            .Call(() => calls.Add("five"))
            .OnDone(() => calls.Add("done"));
        stage.Seconds(1.5);
        value.ShouldBe(1);
        calls.ShouldBe(["one"]);
        stage.Seconds(1);
        // The last part runs from second 2 to 3, so at 2.5 it is halfway: 1 + 4 * 0.5 = 3. One
        // frame changes it by 0.04.
        value.ShouldBe(3, 0.05f);
        stage.Seconds(1);
        value.ShouldBe(5);
        calls.ShouldBe(["one", "five", "done"]);

        var swing = 0f;
        Tween.Number(0, 1, 1, it => swing = it).Ease(Ease.Linear).Loop(2, swing: true);
        stage.Seconds(1.5);
        swing.ShouldBe(0.5f, 0.02f);
        stage.Seconds(1);
        swing.ShouldBe(0);
    }

    [Theory]
    [InlineData(false, "ab ab ab done")]
    [InlineData(true, "ab ab done")]
    public void A_sequence_that_loops_makes_all_its_calls_in_each_pass(bool swing, string expected)
    {
        var (said, value, highest) = ("", 0f, 0f);
        new Sequence()
            .Call(() => said += "a")
            .Then(Tween.Number(0, 1, 0.5f, it => value = it).Ease(Ease.Linear))
            .Then(Tween.Number(1, 2, 0.5f, it => value = it).Ease(Ease.Linear))
            .Call(() => said += "b ")
            .Loop(3, swing)
            .OnStep(() => highest = Math.Max(highest, value))
            .OnDone(() => said += "done");
        // This step does not divide the half-second parts, so they end in the middle of a frame
        // and no call or end value may be lost there.
        stage.Step = 0.013;
        stage.Seconds(1.25);
        // A quarter into the second pass the value is 0.5 going forward, or 2 - 0.5 = 1.5 swinging
        // back. The pass that swings back makes no calls, hence one "ab" fewer.
        value.ShouldBe(swing ? 1.5f : 0.5f, 0.03f);
        stage.Seconds(2);
        said.ShouldBe(expected);
        value.ShouldBe(2);
        highest.ShouldBe(2);
    }

    [Fact]
    public void Thousands_at_once_allocate_nothing_while_they_run()
    {
        var sum = 0f;
        // Lasting 100 seconds, none of them ends while memory is measured.
        for (var i = 0; i < 5000; i++)
            Tween.Number(0, 1, 100, value => sum += value);
        stage.Frames(5);
        stage.LeastAllocated().ShouldBe(0);
    }
}

/*
 * Checks delayed, repeated and conditional calls, and work handed over from other threads, by
 * running frames on a test stage. Nothing runs at the moment it is scheduled; the callbacks write
 * to a shared list or a local one, which is compared after a known number of frames.
 */
using Game.Core;
using Stage.Frame;

namespace Game.Tests.Core;

public sealed class AsyncTests : IDisposable
{
    /// <summary>
    /// Ten frames make one second, so the frame counts below can be read as tenths.
    /// </summary>
    private readonly TestStage stage = new() { Step = 0.1 };
    private readonly List<string> ran = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_call_replaces_the_pending_one_with_its_id()
    {
        Async.Call(() => ran.Add("a"), 1, "id");
        Async.Call(() => ran.Add("b"), 1, "id");
        Async.Call(() => ran.Add("killed"), 1, "other");
        Async.Kill("other");
        Async.Kill("unknown");

        stage.Frames(9);
        ran.ShouldBeEmpty();
        // Twelve frames in all, 1.2 s, leave a margin past the delay of one second.
        stage.Frames(3);
        ran.ShouldBe(["b"]);
        Async.GetById("id").ShouldBeNull();
    }

    [Fact]
    public void Delays_run_on_while_the_game_stands_still()
    {
        Time.Scale = 0;
        Async.Call(() => ran.Add("a"), 0.5f);
        stage.Seconds(0.7);

        ran.ShouldBe(["a"]);
    }

    [Fact]
    public void Repeats_run_once_more_than_asked_and_can_keep_their_grid()
    {
        var times = new List<double>();
        // The calls are due at 0, 0.25 and 0.5 and run on the next frame, at 0.1, 0.3 and 0.5.
        // Counted from the previous run instead, the second would come only at 0.4.
        Async.Call(() => times.Add(Math.Round(Time.RealNow, 2)), 0).Repeat(2, 0.25f).AllowSpeedUp(true);
        stage.Seconds(2);

        times.ShouldBe([0.1, 0.3, 0.5]);
    }

    [Fact]
    public void A_call_waits_for_its_condition_and_one_that_throws_stops_no_other()
    {
        var open = false;
        Async.Wait(() => open, () => ran.Add("open"));
        Async.Call(() => throw new InvalidOperationException("on purpose"));
        stage.Frames(5);
        ran.ShouldBeEmpty();

        open = true;
        stage.Frames(1);
        ran.ShouldBe(["open"]);
    }

    [Fact]
    public void Work_from_other_threads_arrives_in_order()
    {
        var thread = new Thread(() =>
        {
            MainThread.Do(() => ran.Add("first"));
            MainThread.Do(() => throw new InvalidOperationException("on purpose"));
            MainThread.Do(() => ran.Add("last"));
        });
        thread.Start();
        thread.Join();
        // The thread has ended, yet its work still waits for a frame of the game's thread.
        ran.ShouldBeEmpty();

        stage.Frames();
        ran.ShouldBe(["first", "last"]);
    }
}

/*
 * Drives routines by hand on a test stage and checks when they go on, when they end and what they
 * leave behind. Each test starts an iterator or a task, moves the stage by frames or seconds, and
 * reads counters or the log that the steps write. The log proves order: what runs on Start stands
 * there before the first frame is moved. xUnit makes a new instance for each test, so stage and
 * log start fresh.
 */
using System.Collections;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;

namespace Stage.Tests.Frame;

public sealed class RoutineTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> log = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Chains_of_timed_waits_do_not_drift()
    {
        stage.Step = 1 / 50d;
        var ticks = 0;
        Routine.Start(null, Tick());
        stage.Seconds(10);
        // 10 / 0.03 gives 333 ticks. If each wait began at the frame where the last one was
        // noticed, it would round up to two frames of 0.02, and only about 250 would come.
        ticks.ShouldBeInRange(332, 334);

        IEnumerator Tick()
        {
            while (true)
            {
                yield return Wait.Seconds(0.03);
                ticks++;
            }
        }
    }

    [Fact]
    public void Waits_of_every_kind_go_on_when_they_are_over()
    {
        var source = new TaskCompletionSource();
        var isOpen = false;
        var routine = Routine.Start(null, Steps());
        // Start runs the steps up to their first yield at once, without a frame.
        log.ShouldBe(["start"]);
        stage.Frames();
        log[^1].ShouldBe("inner end");
        isOpen = true;
        stage.Frames(2);
        log[^1].ShouldBe("open");
        source.SetResult();
        stage.Frames(2);
        log[^1].ShouldBe("task");
        // With the scale at zero only a wait on real time can still end, so this must come after
        // the other waits.
        Time.Scale = 0;
        stage.Seconds(1);
        routine.IsOver.ShouldBeTrue();
        log[^1].ShouldBe("real");

        IEnumerator Steps()
        {
            log.Add("start");
            yield return null;
            yield return Inner();
            yield return Wait.Until(() => isOpen);
            log.Add("open");
            yield return source.Task;
            log.Add("task");
            yield return Wait.RealSeconds(0.5);
            log.Add("real");
        }

        IEnumerator Inner()
        {
            yield return Wait.EndOfFrame;
            log.Add("inner end");
        }
    }

    [Fact]
    public void It_ends_with_its_owner_and_cleans_up()
    {
        var node = stage.Scene.Add("owner");
        var owner = node.Add<Owner>();
        owner.Run(Steps());
        stage.Frames(2);
        node.IsOn = false;
        node.IsOn = true;
        stage.Frames(2);
        // One step comes from Run and two from the frames. Switching the node off ends the routine
        // through its finally block, and switching it on again does not revive it.
        log.ShouldBe(["step", "step", "step", "cleaned"]);

        IEnumerator Steps()
        {
            try
            {
                while (true)
                {
                    log.Add("step");
                    yield return null;
                }
            }
            finally
            {
                log.Add("cleaned");
            }
        }
    }

    [Fact]
    public void Await_comes_back_to_the_thread_of_the_game()
    {
        var (game, after) = (Environment.CurrentManagedThreadId, 0);
        using var started = new ManualResetEventSlim();
        _ = Load();
        // The worker is still held by the event, so nothing after the await can have run yet.
        after.ShouldBe(0);
        started.Set();
        stage.Until(() => after != 0).ShouldBeTrue();
        after.ShouldBe(game);

        async Task Load()
        {
            await Task.Run(() =>
            {
                // Work that was over before anyone awaited it would have no way to come back.
                started.Wait();
                // A failure here leaves after at 0, and the test then fails at Until, since nobody
                // awaits the task of Load.
                Environment.CurrentManagedThreadId.ShouldNotBe(game);
            });
            after = Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void It_fails_on_a_request_that_nobody_sent_instead_of_waiting_for_ever()
    {
        using var faults = new FaultNotes();
        var routine = Routine.Start(null, Steps());
        stage.Frames(2);
        routine.IsOver.ShouldBeTrue();
        faults.Messages.ShouldBe(["Call Send before waiting for http://localhost/."]);
        // The failed wait also runs the finally block of the steps.
        log.ShouldBe(["cleaned"]);

        IEnumerator Steps()
        {
            try
            {
                yield return Stage.Web.WebRequest.Get("http://localhost/");
            }
            finally
            {
                log.Add("cleaned");
            }
        }
    }

    private sealed class Owner : Component;
}

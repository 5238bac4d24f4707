/*
 * Checks tracing from end to end: a content call carries a trace header and brings back a sampling
 * value, activities form a tree whose members end together, and queued events leave in batches.
 * The first two tests read HoneycombManager.Activities beforehand and subtract it afterwards, so
 * activities open elsewhere do not count. The batch test runs against a small HTTP server of its
 * own, which notes each batch it receives.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text.Json;
using Game.Config;
using Game.Content;
using Game.Services;
using Game.Tests.Profile;
using Stage.Storage;

namespace Game.Tests.Content;

public sealed class TracingTests : ProfileTest
{
    [Fact]
    public void The_service_hears_which_step_a_call_belongs_to_and_decides_how_many_are_recorded()
    {
        using var server = new ContentServer();
        OwnServer.Start = () => Task.FromResult(server.Address);
        OwnServer.Reset();
        var (answered, others) = (false, HoneycombManager.Activities);
        TroveHelper.Instance.GetSong("song1", null, _ => answered = true);
        Stage.Until(() => answered).ShouldBeTrue();

        // Both ends are anchored: the version, 32 hex digits and 16 more, with nothing after them.
        server.TraceParent.ShouldMatch("^00-[0-9a-f]{32}-[0-9a-f]{16}$");
        Preferences.GetInt("key_sampling_value_search").ShouldBe(3);
        HoneycombManager.Activities.Except(others).ShouldBeEmpty("every step has ended");
        // OwnServer is static, so the address of this server, which is about to be disposed, must
        // not be left to later tests.
        OwnServer.Start = null;
        OwnServer.Reset();
    }

    [Fact]
    public void Steps_within_a_step_share_its_fate()
    {
        var others = HoneycombManager.Activities;
        // Children take over the value 1 and the trace id of the root, however deep they sit.
        var root = new Activity("outer").PresamplingWithValue(1);
        var (first, second) = (root.CreateChild("first"), root.CreateChild("second"));
        var inner = first.CreateChild("inner").SetStatusCode(404);
        // Shifts the clock by an hour in milliseconds. A duration that took this in would break
        // the limit of 60,000 below.
        root.SetDeltaTime(3_600_000);
        (inner.TraceId, inner.Trace.parent_id, inner.Trace.samplingValue).ShouldBe((root.TraceId, first.Trace.span_id, 1));
        root.Trace.Fields["response.status_code"].ShouldBe("404");

        // Killed before the root finishes, so the root's error message must not reach it, while
        // the open inner step gets it.
        second.KillEvent();
        root.FinishSpan("it broke");
        HoneycombManager.Activities.Except(others).ShouldBeEmpty();
        inner.Trace.errorMessage.ShouldBe("it broke");
        inner.Trace.duration_ms.ShouldBeInRange(0, 60_000, "the service's clock is no part of it");
        second.Trace.errorMessage.ShouldBeEmpty();
        root.Trace.Fields.ShouldContainKey("error.stacktrace");
        inner.Trace.Fields.ShouldNotContainKey("error.stacktrace", "one place is enough");
        root.CreateChild("late").IsFinished.ShouldBeTrue();
    }

    [Fact]
    public void Steps_of_the_game_are_recorded_as_the_remote_configuration_says()
    {
        var trove = TroveHelper.Instance;
        trove.UpdateObservability(new TroveObservability { enable = true, events = [new() { name = "always", percent = 100 }, new() { name = "never" }] });
        (trove.CreateActivity("never") ?? trove.CreateActivity("unknown")).ShouldBeNull();
        var step = trove.CreateActivity("always").ShouldNotBeNull();
        trove.CreateChildActivity("part", step)!.Parent.ShouldBe(step);
        step.KillEvent();
    }

    [Fact]
    public void Telemetry_gets_a_hundred_events_at_a_time_and_each_data_set_its_own()
    {
        using var server = new Telemetry();
        var service = new HoneycombService(server.Address.TrimEnd('/'), "key");
        // Indexes 0 to 119 go to "a b" and 120 to 149 to "c", so the expected batches are 100 and
        // 20, then 30.
        for (var i = 0; i < 150; i++) service.QueueEvent(new HoneycombEvent(i < 120 ? "a b" : "c", DateTimeOffset.UnixEpoch, new() { ["n"] = i }));
        var sending = service.Flush();
        Stage.Until(() => sending.IsCompleted).ShouldBeTrue();
        server.Batches.ShouldBe([("/1/batch/a+b", 100, "key"), ("/1/batch/a+b", 20, "key"), ("/1/batch/c", 30, "key")]);
    }

    private sealed class Telemetry : TestServer
    {
        public ConcurrentQueue<(string, int, string?)> Batches { get; } = [];

        protected override async Task Serve(HttpListenerRequest request, HttpListenerResponse response)
        {
            var events = await JsonSerializer.DeserializeAsync<JsonElement>(request.InputStream);
            // Runs before the batch is noted, so a wrong time shows up in the test as a missing
            // batch.
            events[0].GetProperty("time").GetString().ShouldBe("1970-01-01T00:00:00.000Z");
            Batches.Enqueue((request.RawUrl!, events.GetArrayLength(), request.Headers["X-Honeycomb-Team"]));
            response.Close();
        }
    }
}

using Game.Services;
using Stage.Storage;

namespace Game.Tests.Services;

public sealed class StartTests : IDisposable
{
    private readonly KitStage kit = new();

    public void Dispose() => kit.Dispose();

    [Fact]
    public void The_kit_gets_ready_and_tells_each_who_waits_once_even_if_one_of_them_fails()
    {
        var told = new List<string>();
        var onReady = () => told.Add("ready");
        ZelGDK.SetCallback_OnGDKReady(() => throw new InvalidOperationException("on purpose"));
        ZelGDK.SetCallback_OnGDKReady(onReady.Invoke);
        ZelGDK.SetCallback_OnGDKInit(() => told.Add("init"));
        ZelGDK.SetCallback_AdapterReady(told.Add);
        kit.Start();
        ZelGDK.SetCallback_OnGDKReady(() => told.Add("late"));

        told.ShouldBe(["init", "FirebaseAnalytics", "FirebaseRemoteConfig", "AppsFlyer", "IronSource", "ready", "late"]);
    }

    [Fact]
    public void A_check_that_never_answers_holds_the_start_up_for_some_seconds_only()
    {
        FirebaseHook.Check = _ => { };
        ZelGDK.Init();
        kit.Stage.Seconds(ZelGDK.LongestHookWait - 1);
        ZelGDK.isInitted.ShouldBeFalse();
        kit.Stage.Seconds(4);
        ZelGDK.isReady.ShouldBeTrue();
    }

    [Fact]
    public void A_frame_without_events_allocates_nothing()
    {
        kit.Start().Stage.Seconds(2);
        ZelGDK.engineCallbacks.OnFrameUpdate.Invoke();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 600; i++)
            ZelGDK.engineCallbacks.OnFrameUpdate.Invoke();

        (GC.GetAllocatedBytesForCurrentThread() - before).ShouldBe(0);
    }

    [Fact]
    public void The_versions_that_the_kit_reports_are_those_that_the_game_is_built_with()
    {
        var used = File.ReadAllText(Path.Combine(Resources.Folder!, "../Directory.Packages.props"));
        var reported = ZelGDK.ReadVersions(Resources.Text("services/SDKVersion.txt"));

        reported.ShouldNotBeEmpty();
        reported.ShouldAllBe(package => used.Contains($"{package.Version}\""));
    }

    [Fact]
    public void Each_start_counts_and_the_best_id_names_the_player()
    {
        for (var session = 1; session <= 3; session++)
        {
            kit.Start().Stage.Seconds(1);
            ZelGDK.User.Session.ShouldBe(session);
            ZelGDK.User.UserId.ShouldStartWith("GAID-");
            kit.Restart();
        }
    }
}

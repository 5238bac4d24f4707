using Game.Services;

namespace Game.Tests.Services;

public sealed class EventTests : IDisposable
{
    private readonly KitStage kit = new KitStage().Start();
    private readonly List<(string Name, Dictionary<string, object> Values)> sent = [];

    public EventTests() => Listen();

    public void Dispose() => kit.Dispose();

    [Theory]
    [InlineData("Level Up!", "Level_Up")]
    [InlineData("2nd-try", "E2nd_try")]
    [InlineData("firebase_open", "frb_open")]
    [InlineData("ga_x", "gga_x")]
    [InlineData("first_open", "first_open")]
    [InlineData("x.............................................", "x")]
    [InlineData("abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrs", "abcdefghijklmnopqrstuvwxyzabcdefghijklmn")]
    public void Names_take_the_form_that_services_accept(string name, string expected)
    {
        ZelGDK.Analytics.LogEvent(name);
        kit.Stage.Frames(1);
        sent.Select(it => it.Name).ShouldContain(expected);
    }

    [Fact]
    public void Counts_outlive_the_run_and_a_caller_who_knows_more_corrects_them()
    {
        Log("x").SetAsAccumulated();
        Log("x").SetAsAccumulated();
        Log("x", 10);
        ZelGDK.Analytics.LogEvent("x").AddParam("accumulated_count", "many");
        kit.Stage.Frames(1);
        kit.Restart().Start();
        Listen();
        Log("x").SetAsAccumulated();
        kit.Stage.Frames(1);

        sent.Where(it => it.Name == "x").Select(it => it.Values["accumulated_count"]).ShouldBe([1, 2, 10, "many", 12]);
        ZelGDK.Analytics.GetAccumulatedCount("x", withinSession: true).ShouldBe(1);
    }

    [Fact]
    public void A_funnel_event_goes_out_once_ever()
    {
        ZelGDK.Analytics.LogFunnelEvent("step", "once");
        ZelGDK.Analytics.LogFunnelEvent("step", "once");
        kit.Stage.Frames(1);
        kit.Restart().Start();
        Listen();
        ZelGDK.Analytics.LogFunnelEvent("other", "once");
        kit.Stage.Frames(1);

        sent.Count(it => it.Name is "step" or "other").ShouldBe(1);
    }

    [Fact]
    public void A_service_that_fails_costs_no_other_its_events()
    {
        var journal = new List<string>();
        OutsideServices.Journal.Added += Note;
        Adapter2.Register("A broken one", "1", new Broken());
        ZelGDK.Analytics.InitModule();
        Log("one");
        Log("two");
        Log("");
        kit.Stage.Frames(1);
        OutsideServices.Journal.Added -= Note;

        journal.ShouldBe(["one", "two"], ignoreOrder: false);

        void Note(string receiver, string name, IReadOnlyDictionary<string, object> values)
        {
            if (name is "one" or "two")
                journal.Add(name);
        }
    }

    [Fact]
    public void The_journal_stays_small()
    {
        var journal = new EventJournal("small.txt") { Limit = 10_000 };
        for (var i = 0; i < 500; i++)
        {
            journal.Add("test", "event", new Dictionary<string, object> { ["title"] = "[Live]", ["number"] = i });
            if (i % 50 == 0)
                journal.Flush();
        }
        journal.Flush();

        new FileInfo(journal.FilePath).Length.ShouldBeLessThan(10_000);
        File.ReadLines(journal.FilePath).Last().ShouldEndWith("{\"title\":\"[Live]\",\"number\":499}");
    }

    private static IEventParamsBuilder? Log(string name, int? count = null) =>
        count == null ? ZelGDK.Analytics.LogEvent(name) : ZelGDK.Analytics.LogEvent(name).AddParam("accumulated_count", count);

    private void Listen() => ZelGDK.Analytics.OnEventSent += (name, values) => sent.Add((name, new(values)));

    private sealed class Broken : AnalyticsAdapter
    {
        public override bool SendEventByDefault => true;

        public override void Init(Action<bool> onComplete) => onComplete(true);

        public override void LogEvent(string eventNameToSend, Dictionary<string, object> parameters) => throw new InvalidOperationException("on purpose");

        public override void SetUserProperty(string key, string value) { }
    }
}

/*
 * Checks which log lines are printed, how they are marked, that hidden words are masked, and that
 * exceptions bring their trace. The tests listen to Log.Written and collect what arrives. The
 * settings of LogV2 are static and partly kept in preferences, so they are cleared before and
 * after each test.
 */
using Game.Core;
using Stage;
using Stage.Storage;

namespace Game.Tests.Core;

public sealed class LogV2Tests : IDisposable
{
    private readonly List<string> lines = [];
    private string? trace;

    public LogV2Tests()
    {
        Preferences.Delete("debug2");
        LogV2.Reset();
        Log.Written += Take;
    }

    public void Dispose()
    {
        Log.Written -= Take;
        Preferences.Delete("debug2");
        LogV2.Reset();
    }

    [Fact]
    public void Once_started_only_enabled_tags_and_verbose_lines_print()
    {
        // Printed although "vozi" is never enabled, because Init has not run yet.
        LogV2.Log("vozi", "before");
        LogV2.SetTagHash(["ads", "dev"]);
        // The enabled tags have to outlast this Reset, or "ads" would not print below.
        LogV2.Reset();
        LogV2.Init(null, false);

        LogV2.Log("vozi", "hidden");
        LogV2.Log("vozi", "verbose", verbose: true);
        LogV2.Log("ads", "first");
        LogV2.Log("second");

        lines.Select(line => line[line.IndexOf("</b>")..]).ShouldBe(["</b>before", "</b>verbose", "</b>first", "</b>second"]);
        // A line logged without a tag goes under "dev", which is padded so that the texts line up.
        lines[^1].ShouldBe("<b><color=#a52a2aff>[dev]               </color></b>second");
    }

    [Fact]
    public void Secrets_never_reach_the_log()
    {
        Log.Hide("open sesame");
        LogV2.LogError("Login with open sesame failed");

        lines.ShouldHaveSingleItem().ShouldEndWith("Login with *** failed");
    }

    [Fact]
    public void An_exception_tells_where_it_came_from()
    {
        LogV2.LogException(Should.Throw<FormatException>(static () => int.Parse("many")));

        trace.ShouldNotBeNull().ShouldContain(nameof(An_exception_tells_where_it_came_from));
    }

    private void Take(LogLine line)
    {
        lines.Add(line.Text);
        // Keeps the trace of the latest line alone, so a test should log its exception last.
        trace = line.Trace;
    }
}

/*
 * Sends an exception and a plain line through the static log and compares what a listener gets
 * with what the file holds. Both must have the hidden word masked, but only the file loses the
 * markup.
 */
using Stage.Storage;

namespace Stage.Tests;

public sealed class LogTests
{
    [Fact]
    public void Listeners_and_the_file_get_lines_with_traces_but_no_secrets()
    {
        var lines = new List<LogLine>();
        // The log is shared by the whole process, so lines with other tags are left out.
        void Take(LogLine line)
        {
            if (line.Tag == "test")
                lines.Add(line);
        }
        void Fail(LogLine line) => throw new InvalidOperationException("on purpose");

        var file = Path.Combine(AppFolders.Data, "test.log");
        Log.ToFile(file);
        Log.Hide("hunter2");
        // Added before Take, so that its exception comes first and must not keep the line from the
        // next listener.
        Log.Written += Fail;
        Log.Written += Take;
        try
        {
            try
            {
                // Thrown for real, because an exception has no stack trace until then.
                throw new IOException("the key is hunter2");
            }
            catch (IOException exception)
            {
                Log.Exception("test", exception, "Opening");
            }
            Log.Info("test", "<b>bold</b>");
        }
        finally
        {
            Log.Written -= Fail;
            Log.Written -= Take;
        }
        Log.Flush();

        lines.Select(line => (line.Level, line.Text)).ShouldBe([(LogLevel.Exception, "Opening: the key is ***"), (LogLevel.Log, "<b>bold</b>")]);
        lines[0].Trace.ShouldNotBeNull().ShouldContain(nameof(Listeners_and_the_file_get_lines_with_traces_but_no_secrets));
        var written = File.ReadAllText(file);
        written.ShouldContain("[test] bold");
        written.ShouldNotContain("hunter2");
    }
}

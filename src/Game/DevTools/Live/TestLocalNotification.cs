using Game.Analytics;
using Game.LiveOps;
using Stage.Device;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>One reminder to be tried: it takes the place of all others from the next start on.</summary>
public sealed class TestLocalNotification : ToolPanel
{
    private string inputField = "", message = "";

    public override string Title => "Reminder";

    public override void Shown()
    {
        message = "";
        if (Preferences.GetText(LiveTests.Reminder) is { Length: > 0 } stored) inputField = stored;
    }

    public override void Draw(Gui gui)
    {
        gui.Field("A reminder as JSON; try none for the published ones", ref inputField, 12);
        gui.Columns(3);
        if (gui.Button("Copy")) Clipboard.Text = inputField;
        if (gui.Button("Clear")) inputField = "";
        if (gui.Button("Try it")) message = RunTest(inputField);
        gui.Columns(1);
        if (message.Length > 0) gui.Text(message, Palette.Gold);
    }

    /// <returns>How it went. A reminder that can be read ends the game.</returns>
    internal static string RunTest(string text)
    {
        // Some keyboards write curly quotes.
        var config = SQLiteService.CleanUpQueryString(text);
        if (config.Length > 0 && JsonMapper.ReadOr<ZelNotificationData?>(config, static () => null) == null) return "config syntax error";
        Preferences.SetText(LiveTests.Reminder, config);
        if (config.Length == 0) return "";
        Loop.Quit();
        return "config ok";
    }
}

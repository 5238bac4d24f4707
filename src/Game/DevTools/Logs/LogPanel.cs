/*
 * Draws the messages that a shared LogCapture has kept, and opens the other log views. Listen has
 * to run before anything is captured; after that, Draw asks for the filtered list anew each time,
 * so filter, length and clearing show at once.
 */
using Game.App;

namespace Game.DevTools;

/// <summary>The last messages of the log, newest first, and the way to everything else that is logged.</summary>
public sealed class LogPanel : ToolPanel
{
    /// <summary>
    /// GetNames sorts by value and the values run from 0 without gaps, so the chosen index can be
    /// cast straight to LogInfoFilter.
    /// </summary>
    private static readonly string[] filters = Enum.GetNames<LogInfoFilter>();

    private static readonly LogCapture log = new();
    private int filter;
    private bool isShowLogFull;

    public override string Title => "Log";

    /// <summary>What happens from now on can be read here.</summary>
    public static void Listen() => log.Listen();

    public override void Draw(Gui gui)
    {
        gui.Columns(3);
        gui.Choice("Filter", ref filter, filters);
        if (gui.Button("Full", isShowLogFull)) isShowLogFull = !isShowLogFull;
        if (gui.Button("Clear")) log.Clear();
        if (gui.Button("Tags")) GMPanel.Instance.Open<LogTagsPanel>();
        foreach (var file in (LogFile[])[LogFile.Ads, LogFile.LoadingTime])
            if (gui.Button(file.Title)) GMPanel.Instance.Open(new LogFilePanel(file));
        if (gui.Button("Save log")) LogV2.Log("Saved as " + LogV2.SaveLog());
        if (gui.Button("Assets")) OpenOver(static () => SV_Root.Instance.LoadPopup(nameof(R2_LogView)));
        if (gui.Button("Over the game")) OpenOver(ConsoleWindow.Instance.ShowReporter);
        gui.Columns(1);
        foreach (var text in log.Show((LogInfoFilter)filter, isShowLogFull)) gui.Text(text, isRich: true);
    }

    private static void OpenOver(Action open)
    {
        // The tools hide first, so that they do not cover what opens.
        GMPanel.Instance.ShowGM(false);
        open();
    }
}

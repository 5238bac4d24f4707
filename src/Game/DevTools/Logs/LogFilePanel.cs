/*
 * Lists the entries that LogFile.Read returns, newest first, as buttons, and copies the one last
 * pressed.
 */
using Stage.Device;

namespace Game.DevTools;

/// <summary>The entries of a log file; a chosen one can be copied.</summary>
public sealed class LogFilePanel(LogFile file) : ToolPanel
{
    private const int MostEntries = 100;

    private List<string> entries = [];
    private string? selected;

    public override string Title => file.Title;

    /// <summary>
    /// The file is read here and not in Draw, so entries added while the panel is open appear only
    /// when it is shown again.
    /// </summary>
    public override void Shown() => entries = file.Read();

    public override void Draw(Gui gui)
    {
        if (entries.Count == 0) gui.Text("Nothing was logged in this run.", Game.Core.Palette.QuietText);
        foreach (var entry in entries.Take(MostEntries))
            if (gui.Button(entry.Trim(), entry == selected)) selected = entry;
        gui.Foot();
        if (gui.Button("Copy") && selected != null) Clipboard.Text = selected;
    }
}

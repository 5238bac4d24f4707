/*
 * Draws the console and handles its command line. Draw shows the messages or watched values, then
 * the group buttons, options and input at the foot. Type reacts to the field: it recalls earlier
 * lines or hands a finished one to Submit, which keeps it in the history, runs it and logs the
 * answer. That answer returns to the screen through LogMessage and the chosen group.
 */
using Stage.Drawing;

namespace Game.DevTools;

// What stands in the window, and the line for commands.
public sealed partial class ConsoleWindow
{
    private const string Help = "\n------------- Console Help ------------- \nDrag the lower edge to resize the console, Escape closes it\nUseful commands:\n- close: close this console\n- clear: clear this console content\n- help or ?: display a list of available commands\n------------- Console Help -------------";

    /// <summary>
    /// In the order of the ContentMode values, since DrawOptions casts the index to the mode.
    /// </summary>
    private static readonly string[] contentModeNames = ["Comd", "Log", "Watch"];

    private readonly List<string> historyList = [];
    private string inputString = "", currentGroup = DEFAULT;
    /// <summary>
    /// Index of the recalled line in historyList; equal to its count when none is recalled.
    /// </summary>
    private int historyCursor;
    private ContentMode contentMode;
    private float bgTranparent = 0.8f;
    private bool showGroupSelection, showOptionDialog;

    private void Draw(Gui gui)
    {
        group.Alpha = bgTranparent;
        // Content needs more than 272 of height, so the compact form, at 136, shows the input
        // alone.
        if (height > 2 * LineHeight) DrawContent(gui);
        gui.Foot();
        if (showGroupSelection)
        {
            gui.Columns(4);
            foreach (var name in groupNames)
                if (gui.Button(name, name == currentGroup)) Choose(name);
        }
        if (showOptionDialog) DrawOptions(gui);
        gui.Columns(4);
        Type(gui.Wide(3).Field("Command", ref inputString));
        if (gui.Button("Groups", showGroupSelection)) showGroupSelection = !showGroupSelection;
        if (gui.Button("Clear")) ClearLog();
        if (gui.Button("O", showOptionDialog)) showOptionDialog = !showOptionDialog;
    }

    private void DrawContent(Gui gui)
    {
        switch (contentMode)
        {
            case ContentMode.Cmd:
                // Each message is a text of its own here, because each has its own colour; the log
                // below joins them into one and marks the type with tags.
                foreach (var message in MessagesOf(currentGroup)) gui.Text("> " + message.message, ColourOf(message));
                break;
            case ContentMode.Log:
                gui.Text(string.Join('\n', MessagesOf(currentGroup).Select(Tagged)));
                break;
            case ContentMode.Watch:
                foreach (var watched in watchVarTable.Values) gui.Text($"{watched.Name}: {watched.GetValue()}");
                break;
        }
    }

    private void DrawOptions(Gui gui)
    {
        gui.Columns(contentModeNames.Length);
        for (var i = 0; i < contentModeNames.Length; i++)
            if (gui.Button(contentModeNames[i], (int)contentMode == i)) contentMode = (ContentMode)i;
        gui.Columns(1);
        gui.Slider("Opacity", ref bgTranparent, 0.2f, 1);
    }

    private void Choose(string name) => (currentGroup, showGroupSelection) = (name, false);

    private void Type(GuiTyping typing)
    {
        if (typing == GuiTyping.Submitted)
        {
            var line = inputString.Trim();
            inputString = "";
            if (line.Length > 0) Submit(line);
        }
        else if (typing is GuiTyping.Earlier or GuiTyping.Later && historyList.Count > 0)
        {
            // Needs a history that is not empty, as the upper bound would otherwise be -1. With
            // three lines and the cursor at 3, Earlier gives 2, the newest, and stops at 0.
            historyCursor = Math.Clamp(historyCursor + (typing == GuiTyping.Earlier ? -1 : 1), 0, historyList.Count - 1);
            inputString = historyList[historyCursor];
        }
    }

    /// <summary>
    /// Takes a trimmed line that is not empty; Type sees to both.
    /// </summary>
    internal void Submit(string line)
    {
        // Whoever went back and types anew has left the way he came.
        if (historyCursor < historyList.Count) historyList.RemoveRange(historyCursor, historyList.Count - historyCursor);
        historyList.Add(line);
        if (historyList.Count > histotySize) historyList.RemoveAt(0);
        // Behind the newest line again, so the next Earlier recalls what was just submitted.
        historyCursor = historyList.Count;

        // These two are the window's own: the commands of these names would delete the player's preferences, or not exist.
        switch (line.ToLowerInvariant())
        {
            case "clear": ClearLog(); return;
            case "close": Show(ShowMode.Hide); return;
            case "?": LogMessage(Help, SYSTEM); Choose(SYSTEM); return;
        }
        // A command without an answer logs nothing and leaves the chosen group as it is.
        if (ConsoleCommands.ExecuteCommand(line) is not { Length: > 0 } result) return;
        LogMessage(result, DEFAULT, ConsoleMessageType.Command);
        // The answer went to the default group, so that one is brought to view.
        Choose(DEFAULT);
    }

    private static string Tagged(ConsoleMessage message)
    {
        if (message is { messageType: ConsoleMessageType.Normal, displayColor: null }) return ">> " + message.message;
        // A colour of its own wins over the type. An error without one becomes ">>
        // [error]text[/error]"; the invariant format keeps the decimal point in every culture.
        var tag = message.displayColor is { } colour
            ? FormattableString.Invariant($"customColor(RGBA({colour.R:0.000}, {colour.G:0.000}, {colour.B:0.000}, {colour.A:0.000}))")
            : message.messageType.ToString().ToLowerInvariant();
        return $">> [{tag}]{message.message}[/{tag}]";
    }

    private static Tint ColourOf(ConsoleMessage message) => message.displayColor ?? message.messageType switch
    {
        ConsoleMessageType.Error => Palette.Rose,
        ConsoleMessageType.Warning => Palette.Gold,
        ConsoleMessageType.Command => Palette.Lilac,
        ConsoleMessageType.System => Palette.Mint,
        _ => Tint.White,
    };
}

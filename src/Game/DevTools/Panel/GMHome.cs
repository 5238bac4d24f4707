using Game.Config;

namespace Game.DevTools;

/// <summary>The first panel: a line for commands, what hands out currency and progress, switches for the next start, and the way to all others.</summary>
/// <remarks>What the buttons do is in GMHome.Actions.cs.</remarks>
public sealed partial class GMHome : ToolPanel
{
    /// <summary>Longer answers, such as the list of all commands, stand above the buttons and scroll with them.</summary>
    private const int LongestBelow = 500;

    /// <summary>What the last command or button has told.</summary>
    private static string answer = "";

    private string command = "";

    public override string Title => "GM";

    public override void Shown() => answer = "";

    public override void Draw(Gui gui)
    {
        if (answer.Length > LongestBelow) ShowAnswer(gui);
        gui.Columns(3);
        foreach (var panel in GMPanel.Others)
            if (gui.Button(panel.Title)) GMPanel.Instance.Open(panel);
        foreach (var (group, actions) in groups)
        {
            gui.Heading(group);
            gui.Columns(3);
            foreach (var (name, isLit, run) in actions)
                if (gui.Button(name(), isLit?.Invoke() ?? false)) run();
        }
        gui.Foot();
        if (answer.Length is > 0 and <= LongestBelow) ShowAnswer(gui);
        if (gui.Field("Command, such as: coin 50", ref command) != GuiTyping.Submitted) return;
        answer = Command(command).Trim();
        command = "";
        if (answer.Length > LongestBelow) gui.GoToTop();
    }

    /// <summary>Runs what was typed. Local tuning may forbid it.</summary>
    internal static string Command(string line)
    {
        if (ConfigManager.Instance.configs is { IS_USE_GM: false })
        {
            LogV2.Log("gm is ignore");
            return "";
        }
        if (line.Length == 0)
        {
            LogV2.Log("Input command are empty");
            return "";
        }
        var result = ConsoleCommands.ExecuteCommand(line);
        LogV2.LogWarning(result);
        return result;
    }

    private static void ShowAnswer(Gui gui) => gui.Text(answer, answer.StartsWith("ERROR", StringComparison.Ordinal) ? Palette.RoseText : Palette.Mint);
}

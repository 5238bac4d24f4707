/*
 * Builds help texts from the registered commands, with the real work in List. GetAllCommandHelps
 * feeds it the overloads of the whole table in order of name, GetCommandHelp those of one name.
 * The detail of a command appears only in the second.
 */
using System.Text;

namespace Game.DevTools;

// What the commands are, for whoever asks.
public static partial class ConsoleCommands
{
    /// <summary>
    /// AddCommandProvider creates a list only to add to it at once, so it[0] exists, and overloads
    /// share a name but for its case.
    /// </summary>
    public static List<CmdMethodInfo>[] GetAllCommands() =>
        [.. consoleMethods.Values.OrderBy(static it => it[0].methodInfo.Name, StringComparer.InvariantCultureIgnoreCase)];

    public static string GetAllCommandHelps() => List(GetAllCommands().SelectMany(static it => it), 23, 22, hasDetails: false);

    public static string GetCommandHelp(string cmd) =>
        GetCommand(cmd) is { } overloads ? List(overloads, 89, 89, hasDetails: true) : $"Command \"{cmd}\" not found.";

    private static string List(IEnumerable<CmdMethodInfo> commands, int above, int below, bool hasDetails)
    {
        var text = new StringBuilder().Append('-', above).Append('\n');
        var isFirst = true;
        foreach (var command in commands)
        {
            // The blank line stands between entries, so none follows the opening rule.
            if (!isFirst) text.Append('\n');
            isFirst = false;
            text.Append("> ").Append(command.declaration).Append("\n> ").Append(command.briefDescription).Append('\n');
            if (hasDetails && command.detailDescription.Length > 0) text.Append("> ").Append(command.detailDescription).Append('\n');
        }
        return text.Append('-', below).Append('\n').ToString();
    }
}

/*
 * Keeps the console's messages by group and its watched values by name. LogMessage creates groups
 * as needed, limits them and scrolls the view to the end; the drawing code reads through
 * MessagesOf, groupNames and watchVarTable.
 */
using Stage.Drawing;

namespace Game.DevTools;

// Messages by group, and watched values.
public sealed partial class ConsoleWindow
{
    public const string DEFAULT = "Default", SYSTEM = "System";

    private const string Reports = "Log";

    /// <summary>Lines that are remembered, and messages that a group keeps.</summary>
    private const int histotySize = 20;

    private readonly Dictionary<string, List<ConsoleMessage>> _messages = [];
    private readonly Dictionary<string, WatchVar> watchVarTable = [];

    /// <summary>In the order in which they came.</summary>
    private readonly List<string> groupNames = [];

    /// <summary>
    /// An unknown or removed group gives an empty list, so callers need no check.
    /// </summary>
    public IReadOnlyList<ConsoleMessage> MessagesOf(string group) => _messages.GetValueOrDefault(group, []);

    /// <summary>
    /// The first value under a name stays; a second one is ignored until the name is unregistered.
    /// </summary>
    public static void RegisterWatchVar(string name, WatchVar watchVar) => Instance.watchVarTable.TryAdd(name, watchVar);

    public static void UnRegisterWatchVar(string name) => Instance.watchVarTable.Remove(name);

    public static void Clear() => Instance.ClearLog();

    public void LogMessage(string text, string? group = DEFAULT, ConsoleMessageType messageType = ConsoleMessageType.Normal, Tint? displayColor = null)
    {
        group = string.IsNullOrEmpty(group) ? DEFAULT : group;
        if (!_messages.TryGetValue(group, out var messages))
        {
            _messages[group] = messages = [];
            // Removing all messages leaves the names, so a returning group may still be listed; it
            // moves to the end instead of appearing twice.
            groupNames.Remove(group);
            groupNames.Add(group);
        }
        messages.Add(new ConsoleMessage(text, messageType, displayColor));
        // The 21st message pushes out the oldest.
        if (messages.Count > histotySize) messages.RemoveAt(0);
        gui.Redraw();
        gui.GoToEnd();
    }

    /// <summary>Empties a group or, without one, removes them all.</summary>
    public void ClearLog(string? group = null)
    {
        if (string.IsNullOrEmpty(group)) _messages.Clear();
        else if (_messages.TryGetValue(group, out var messages)) messages.Clear();
        gui.Redraw();
    }
}

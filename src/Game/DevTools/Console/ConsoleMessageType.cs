/*
 * Sorts console messages by kind, which decides their colour and tag.
 */
namespace Game.DevTools;

public enum ConsoleMessageType
{
    Normal = 0,
    Error = 1,
    Warning = 2,
    Command = 3,
    System = 4,
}

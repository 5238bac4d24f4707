namespace Game.DevTools;

/// <summary>Makes an operation a command of the console in the browser.</summary>
/// <param name="command">What is typed before the operation's own words.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class WebCommandAttribute(string command, string help) : Attribute
{
    public string Command { get; } = command;

    public string Help { get; } = help;
}

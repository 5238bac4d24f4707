namespace Game.DevTools;

/// <summary>More about a command, which the help of it alone shows.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CmdDetailAttribute(string detail) : Attribute
{
    public string Detail { get; } = detail;
}

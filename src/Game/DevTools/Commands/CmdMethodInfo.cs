using System.ComponentModel;
using System.Reflection;

namespace Game.DevTools;

/// <summary>One overload of a command.</summary>
/// <param name="instance">What it is called on; none for a static one.</param>
public sealed record CmdMethodInfo(object? instance, MethodInfo methodInfo)
{
    public ParameterInfo[] Parameters { get; } = methodInfo.GetParameters();

    /// <summary>Such as "Quality (Int32 value)".</summary>
    public string declaration => methodInfo.Name + (Parameters.Length == 0 ? "()" : $" ({string.Join(", ", Parameters.Select(static it => $"{it.ParameterType.Name} {it.Name}"))})");

    public string briefDescription => methodInfo.GetCustomAttribute<DescriptionAttribute>()?.Description ?? "";

    public string detailDescription => methodInfo.GetCustomAttribute<CmdDetailAttribute>()?.Detail ?? "";
}

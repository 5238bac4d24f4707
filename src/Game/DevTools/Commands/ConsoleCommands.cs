using System.Reflection;
using Game.Analytics;
using Game.Onboarding;

namespace Game.DevTools;

/// <summary>Turns a typed line into the call of a registered operation, and its result into text.</summary>
/// <remarks>How a line is read is in ConsoleCommands.Reading.cs, the help in ConsoleCommands.Help.cs.</remarks>
public static partial class ConsoleCommands
{
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    /// <summary>The only classes whose static operations can be called as "class.operation".</summary>
    private static readonly Type[] openClasses = [typeof(FPS), typeof(ScreenSamples), typeof(SkipTutorial)];

    /// <summary>The overloads of each command, by its name in lower case.</summary>
    public static Dictionary<string, List<CmdMethodInfo>> consoleMethods { get; } = [];

    /// <summary>Makes commands of the public operations of an object or, without one, of the static ones of a type.</summary>
    public static void AddCommandProvider(object? instance, Type? type = null)
    {
        foreach (var method in (instance?.GetType() ?? type)?.GetMethods(instance == null ? Public : Public | BindingFlags.Instance) ?? [])
        {
            // What every object can do is no command.
            if (method.IsSpecialName || method.GetBaseDefinition().DeclaringType == typeof(object)) continue;
            var name = method.Name.ToLowerInvariant();
            if (!consoleMethods.TryGetValue(name, out var overloads)) consoleMethods[name] = overloads = [];
            overloads.Add(new CmdMethodInfo(instance, method));
        }
    }

    /// <returns>The result or, after "ERROR: ", why there is none.</returns>
    public static string ExecuteCommand(string cmd, object? instance = null)
    {
        HideSecrets(SplitParams(cmd));
        Stage.Log.Info("", "Execute:" + cmd);
        try
        {
            return Execute(cmd, instance);
        }
        catch (ConsoleCommandException e)
        {
            // It repeats the line.
            return Stage.Log.WithoutSecrets("ERROR: " + e.Message);
        }
    }

    public static string Execute(string command, object? instance = null)
    {
        var tokens = SplitParams(command);
        if (tokens.Count == 0) return "";
        for (var i = 0; i < tokens.Count; i++)
            if (tokens[i] is ConsoleCommandWrapper inner) tokens[i] = Execute(inner.command, instance);

        var overloads = tokens[0] is string name ? GetCommand(name) ?? FindStaticMethods(name) : [];
        if (overloads.Count == 0) throw new ConsoleCommandException($"Unknown command \"{Show(tokens[0])}\"");
        if (TryCall(overloads, tokens, instance) is { } result) return result;
        // "quality (3)" means "quality 3".
        if (tokens is [_, object[] group, ..] && TryCall(overloads, [tokens[0], .. group], instance) is { } same) return same;
        throw new ConsoleCommandException($"Could not find matching parameter list for command \"{Show(tokens[0])}\" with parameters [{string.Join(' ', tokens.Skip(1).Select(Show))}].");
    }

    public static string ExecuteCmd(CmdMethodInfo mi, object? instance, object?[] parameters) =>
        mi.methodInfo.Invoke(mi.methodInfo.IsStatic ? null : instance ?? mi.instance, BindingFlags.DoNotWrapExceptions, null, parameters, null)?.ToString() ?? "";

    public static List<CmdMethodInfo>? GetCommand(string cmd) => consoleMethods.GetValueOrDefault(cmd.ToLowerInvariant());

    /// <returns>None when no overload takes these words.</returns>
    private static string? TryCall(List<CmdMethodInfo> overloads, List<object> tokens, object? instance)
    {
        foreach (var overload in overloads)
            if (ParametersMatch(overload, tokens, out var values)) return ExecuteCmd(overload, instance, values);
        return null;
    }

    private static bool ParametersMatch(CmdMethodInfo overload, List<object> tokens, out object?[] values)
    {
        values = new object?[overload.Parameters.Length];
        var index = 1;
        for (var i = 0; i < values.Length; i++)
            if (!ConsoleTypeConversion.ConvertToType(tokens, ref index, overload.Parameters[i].ParameterType, out values[i])) return false;
        return index == tokens.Count;
    }

    private static List<CmdMethodInfo> FindStaticMethods(string name) =>
        name.Split('.') is [var type, var operation] && Array.Find(openClasses, it => it.Name.Equals(type, StringComparison.OrdinalIgnoreCase)) is { } found
            ? [.. found.GetMethods(Public).Where(it => it.Name.Equals(operation, StringComparison.OrdinalIgnoreCase)).Select(static it => new CmdMethodInfo(null, it))]
            : [];

    /// <summary>Whatever stands where a secret belongs, or behind it, never shows in the log, even where the line is wrong.</summary>
    private static void HideSecrets(List<object> tokens)
    {
        foreach (var inner in tokens.OfType<ConsoleCommandWrapper>()) HideSecrets(SplitParams(inner.command));
        if (tokens is not [string name, ..] || GetCommand(name) is not { } overloads) return;
        var first = overloads.Min(static it => Array.FindIndex(it.Parameters, static parameter => parameter.IsDefined(typeof(SecretAttribute))) is >= 0 and var at ? at : int.MaxValue);
        foreach (var word in Words(tokens.Skip(1)).Skip(first)) Stage.Log.Hide(word);
    }

    private static IEnumerable<string> Words(IEnumerable<object> tokens) => tokens.SelectMany(static token => token is object[] group ? Words(group) : [Show(token)]);

    private static string Show(object token) => token switch
    {
        object[] group => $"({string.Join(' ', group.Select(Show))})",
        ConsoleCommandWrapper inner => $"[{inner.command}]",
        _ => (string)token,
    };
}

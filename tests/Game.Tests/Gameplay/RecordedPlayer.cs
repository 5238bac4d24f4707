using System.Reflection;
using Game.Gameplay.Engine;

namespace Game.Tests.Gameplay;

/// <summary>A native player that writes down what it is told and answers as the test says.</summary>
public class RecordedPlayer : DispatchProxy
{
    public List<string> Calls { get; } = [];

    public Dictionary<string, object> Answers { get; } = [];

    public static (INativePlayer Player, RecordedPlayer Record) Make()
    {
        var player = Create<INativePlayer, RecordedPlayer>();
        return (player, (RecordedPlayer)(object)player);
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        Calls.Add(FormattableString.Invariant($"{method!.Name} {arguments?.FirstOrDefault()}").Trim());
        return Answers.GetValueOrDefault(method.Name)
            ?? (method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null);
    }
}

namespace Game.Core;

/// <summary>What the ground of the game has to tell of its use. It knows nobody who counts; analytics listens.</summary>
public static class Usage
{
    /// <summary>An event and its values: key, value, key, value. Raised on the thread that reports it.</summary>
    public static event Action<string, object?[]>? Reported;

    /// <summary>Something is known of the player from now on: a property and its value.</summary>
    public static event Action<string, string>? Described;

    public static void Report(string name, params object?[] values) => Reported?.Invoke(name, values);

    public static void Describe(string property, string value) => Described?.Invoke(property, value);
}

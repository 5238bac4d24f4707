namespace Game.App;

/// <summary>A view that was opened, with what it was opened with.</summary>
public sealed class SVHistory
{
    public string stateName { get; private init; } = "";

    public object? data { get; internal set; }

    public static SVHistory Create(string name, object? data) => new() { stateName = name, data = data };
}

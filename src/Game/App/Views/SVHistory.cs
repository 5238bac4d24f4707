namespace Game.App;

/// <summary>A view that was opened, with what it was opened with.</summary>
public sealed class SVHistory
{
    public string stateName { get; private init; } = "";

    public object? data { get; internal set; }

    /// <summary>Its place in depth; null for an overlay, which has none.</summary>
    internal Layer? Layer { get; set; }

    public static SVHistory Create(string name, object? data) => new() { stateName = name, data = data };
}

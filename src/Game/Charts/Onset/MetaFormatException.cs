namespace Game.Charts.Onset;

/// <summary>The frame around an onset-analysis file is wrong.</summary>
public sealed class MetaFormatException(string message) : Exception(message);

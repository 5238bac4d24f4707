namespace Game.DevTools;

/// <summary>Marks what no log may show of a command.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class SecretAttribute : Attribute;

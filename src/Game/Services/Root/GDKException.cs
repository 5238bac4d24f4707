namespace Game.Services;

/// <summary>The kit was used in a way that cannot work.</summary>
public sealed class GDKException(string? message = null) : Exception(message);

namespace Server;

/// <summary>A function's answer when it does not do what was asked.</summary>
internal sealed record Refusal(int Code, string Why);

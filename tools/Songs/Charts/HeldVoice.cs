namespace Songs.Charts;

/// <summary>A long tile at the edge that one hand holds while the other goes on tapping.</summary>
public sealed record HeldVoice(long At, long Until, int Lane);

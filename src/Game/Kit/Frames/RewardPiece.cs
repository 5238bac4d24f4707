namespace Game.Kit;

/// <summary>One of several things that were earned together.</summary>
/// <param name="Art">Such as "items/coin", or an address.</param>
/// <param name="Amount">How much, or how good.</param>
/// <param name="IsPicture">A portrait, which fills its place, and not a thing.</param>
/// <param name="Mark">A small picture at its corner.</param>
public sealed record RewardPiece(string Art, Words Amount, Words Name, bool IsPicture = false, string? Mark = null);

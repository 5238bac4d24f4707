namespace Stage.Platform;

/// <summary>A key that moved, or a piece of typed text.</summary>
/// <param name="Key">The key by its place on the board, so neighbours lie side by side in every layout.</param>
/// <param name="Symbol">What the player's layout prints on it, in lower case; for shortcuts. 0 when it is no character.</param>
/// <param name="Text">The typed text of <see cref="KeyPhase.Text"/>, else empty.</param>
public readonly record struct KeyEvent(KeyPhase Phase, Key Key, char Symbol, KeyModifiers Modifiers, string Text, long Stamp);

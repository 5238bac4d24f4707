namespace Game.Gameplay.Scene;

/// <summary>How large the helping hands are, and how far from a tile's foot they point.</summary>
public readonly record struct HandPlace(float Size, float X, float Y);

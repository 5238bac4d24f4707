namespace Game.Gameplay.Engine;

/// <summary>The beat that the platform's player found in a file.</summary>
public sealed record BeatInfo(int bpm, float duration, float firstBeat);

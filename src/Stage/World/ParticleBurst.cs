namespace Stage.World;

/// <summary>Particles that appear all at once.</summary>
/// <param name="Time">Seconds after the start of each round.</param>
/// <param name="Cycles">How often it repeats within a round.</param>
/// <param name="Interval">Seconds from one repetition to the next.</param>
public readonly record struct ParticleBurst(float Time, Between Count, int Cycles = 1, float Interval = 0.1f);

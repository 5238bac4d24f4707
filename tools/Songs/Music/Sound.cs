namespace Songs.Music;

/// <summary>One note as the synthesiser plays it, in seconds.</summary>
public readonly record struct Sound(double At, double Length, int Part, int Key, int Velocity);

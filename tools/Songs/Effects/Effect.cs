using Songs.Music;

namespace Songs.Effects;

/// <summary>A short sound of the interface: a few notes, how long it lasts, and its loudest peak in decibels.</summary>
public sealed record Effect(string Name, double Seconds, double Peak, IReadOnlyList<Part> Parts, IReadOnlyList<Sound> Sounds);

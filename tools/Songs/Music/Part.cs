using Songs.Scores;

namespace Songs.Music;

/// <summary>A seat in the orchestra: the instrument that sits there and its place in the room.</summary>
public sealed record Part(Instrument Instrument, int Seat)
{
    /// <summary>What the synthesiser plays it with: a program, or for drums a kit.</summary>
    public required int Program { get; init; }

    /// <summary>Whether this part carries the melody; the mixer keeps it in front of the others.</summary>
    public bool Leads => Seat is LeadSeat or AlsoSeat;

    public const int LeadSeat = 0;
    public const int AlsoSeat = 9;

    /// <summary>Loudness changes over the song: seconds and a value up to 127.</summary>
    public List<(double At, int Value)> Loudness { get; } = [];
}

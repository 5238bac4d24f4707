using Songs.Scores;

namespace Songs.Music;

/// <summary>A score worked out into sounds: what the synthesiser plays and what the chart is made from.</summary>
public sealed class Performance
{
    public required Score Score { get; init; }
    public required TempoMap Tempo { get; init; }
    public List<Part> Parts { get; } = [];
    public List<Sound> Sounds { get; } = [];

    /// <summary>The melody as it is tapped, in quarter notes from the song's start.</summary>
    public List<Tone> Melody { get; } = [];

    /// <summary>Where each section begins, in quarter notes.</summary>
    public List<double> SectionStarts { get; } = [];

    /// <summary>The passages with the quarter note at which each begins.</summary>
    public List<(double At, Passage Passage)> Passages { get; } = [];

    /// <summary>The length of the music in quarter notes, without its echo.</summary>
    public double Length { get; set; }
}

namespace Songs.Scores;

/// <summary>One line of the running order: a phrase, who accompanies it, and how it is played.</summary>
public sealed record Passage(Phrase Phrase, Band? Band)
{
    public double LoudFrom { get; init; } = 70;
    public double LoudTo { get; init; } = 70;
    public int Shift { get; init; }
    public int? Double { get; init; }
    public string? Also { get; init; }
    public string Lead { get; init; } = "piano";
    public bool Silent { get; init; }
    public double Tempo { get; init; } = 1;

    /// <summary>The share of its tempo that is left at the end of its last two bars.</summary>
    public double Slows { get; init; } = 1;
}

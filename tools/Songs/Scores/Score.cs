namespace Songs.Scores;

/// <summary>A whole song as its file in assets/scores describes it.</summary>
public sealed class Score
{
    public required string Slug { get; init; }
    public required int Number { get; init; }
    public required string Title { get; init; }
    public required string Composer { get; init; }
    public string Genre { get; init; } = "Classical";
    public required double Tempo { get; init; }
    public required double Bar { get; init; }
    public required double Beat { get; init; }
    public ChartKind Chart { get; init; }
    public string ChartFile => Slug + Chart.FileEnding();

    /// <summary>1 for the song a child can finish, 10 for the one that makes an expert sweat.</summary>
    public required int Level { get; init; }

    /// <summary>The length of one short tile in seconds; it also sets how fast the lanes scroll.</summary>
    public required double Tile { get; init; }

    /// <summary>At most one double, slide, big tile or held second voice in so many bars; 0 for none.</summary>
    public int Doubles { get; init; }
    public int Slides { get; init; }
    public int Bigs { get; init; }
    public int Voices { get; init; }

    /// <summary>A loop has no ending: its last echo runs on into its beginning.</summary>
    public bool Loops { get; init; }

    public required IReadOnlyList<Section> Sections { get; init; }
}

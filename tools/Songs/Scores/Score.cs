namespace Songs.Scores;

/// <summary>A whole song as its file in assets/scores describes it.</summary>
public sealed record Score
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

    /// <summary>The program of the drum kit.</summary>
    public int Kit { get; init; }

    /// <summary>How far the melody stands above the band, in LU.</summary>
    public double Front { get; init; }

    public Swing Swing { get; init; } = Swing.None;

    /// <summary>A loop has no ending: its last echo runs on into its beginning.</summary>
    public bool Loops { get; init; }

    public required IReadOnlyList<Section> Sections { get; init; }

    /// <summary>The same song with one section, counted from 1.</summary>
    public Score Only(int section) => this with { Sections = [Sections[section - 1]] };
}

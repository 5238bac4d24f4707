namespace Songs.Charts;

public enum TileShape
{
    Short,
    Long,
    Slide,
    Big,
}

/// <summary>One tile of a chart. Times are ticks of the chart's note file.</summary>
public sealed class Tile
{
    public required long At { get; init; }

    /// <summary>The key of the melody note that sounds here.</summary>
    public required int Key { get; init; }

    /// <summary>How long the melody holds this note.</summary>
    public required long Sounding { get; init; }

    public required int Section { get; init; }
    public required double Weight { get; init; }
    public bool Accent { get; init; }

    /// <summary>Whether a bar begins here.</summary>
    public bool StartsBar { get; init; }

    /// <summary>How many melody notes are struck together here.</summary>
    public int Struck { get; set; } = 1;

    public TileShape Shape { get; set; }
    public bool Doubled { get; set; }

    /// <summary>How long the tile is held; 0 for a tap.</summary>
    public long Held { get; set; }

    public int Lane { get; set; }

    /// <summary>The second voice that starts with this tile and is held by the other hand; none on most tiles.</summary>
    public HeldVoice? Voice { get; set; }

    /// <summary>The corners of a slide: until when it runs toward which lane.</summary>
    public List<(long Until, int Lane)> Path { get; } = [];

    public long End => At + Held;
}

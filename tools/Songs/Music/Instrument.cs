namespace Songs.Music;

/// <summary>An instrument of the General MIDI sound font: its program, its place from left (0) to right (127), its share of echo.</summary>
public sealed record Instrument(string Name, int Program, int Pan, int Echo)
{
    public bool IsDrums => Program < 0;

    /// <summary>The key of a drum in the percussion kit.</summary>
    public int DrumKey { get; init; }

    private static readonly Dictionary<string, Instrument> All = new Instrument[]
    {
        new("piano", 0, 64, 44), new("left", 0, 58, 40), new("bright", 1, 64, 30), new("celesta", 8, 74, 60), new("bells", 9, 76, 60),
        new("musicbox", 10, 70, 60), new("vibes", 11, 72, 50), new("marimba", 12, 52, 30), new("accordion", 21, 50, 36),
        new("guitar", 24, 44, 40), new("bass", 32, 64, 14), new("finger", 33, 64, 10), new("violin", 40, 46, 60), new("cello", 42, 78, 56),
        new("contrabass", 43, 70, 30), new("tremolo", 44, 60, 60), new("pizzicato", 45, 56, 50), new("harp", 46, 40, 60), new("timpani", 47, 70, 60),
        new("strings", 48, 60, 64), new("slowstrings", 49, 66, 70), new("choir", 52, 64, 80), new("trumpet", 56, 72, 56), new("tuba", 58, 66, 30),
        new("horn", 60, 46, 66), new("brass", 61, 74, 50), new("oboe", 68, 54, 56), new("bassoon", 70, 70, 46), new("clarinet", 71, 58, 50),
        new("flute", 73, 50, 60), new("pad", 89, 64, 80),
        Drum("kick", 36), Drum("snare", 38), Drum("rim", 37), Drum("hat", 42), Drum("open", 46), Drum("ride", 51), Drum("crash", 49),
        Drum("tambourine", 54), Drum("shaker", 70), Drum("clap", 39), Drum("tom", 45), Drum("triangle", 81), Drum("block", 76), Drum("castanet", 85), Drum("sleigh", 83),
    }.ToDictionary(instrument => instrument.Name);

    public static Instrument Named(string name) =>
        All.TryGetValue(name, out Instrument? found) ? found : throw new FormatException($"no instrument is called '{name}'");

    private static Instrument Drum(string name, int key) => new(name, -1, 64, 30) { DrumKey = key };
}

namespace Songs.Scores;

/// <summary>A chord by its symbol, such as "Am7/G": a root, the tones above it, and the bass.</summary>
public sealed record Chord(int Root, int[] Steps, int Bass)
{
    private static readonly (string Name, int[] Steps)[] Kinds =
    [
        ("maj7", [0, 4, 7, 11]), ("m7b5", [0, 3, 6, 10]), ("dim7", [0, 3, 6, 9]), ("sus4", [0, 5, 7]), ("sus2", [0, 2, 7]),
        ("7sus4", [0, 5, 7, 10]), ("9sus4", [0, 5, 7, 10, 14]), ("mmaj7", [0, 3, 7, 11]), ("maj9", [0, 4, 7, 11, 14]), ("7b9", [0, 4, 7, 10, 13]),
        ("dim", [0, 3, 6]), ("aug", [0, 4, 8]), ("add9", [0, 4, 7, 14]), ("madd9", [0, 3, 7, 14]), ("m7", [0, 3, 7, 10]), ("m6", [0, 3, 7, 9]),
        ("m9", [0, 3, 7, 10, 14]), ("7", [0, 4, 7, 10]), ("9", [0, 4, 7, 10, 14]), ("6", [0, 4, 7, 9]), ("m", [0, 3, 7]),
        ("5", [0, 7, 12]), ("8", [0, 12]), ("", [0, 4, 7]),
    ];

    public static Chord Parse(string symbol)
    {
        string[] parts = symbol.Split('/');
        int root = PitchClass(parts[0], out string kind);
        int bass = parts.Length > 1 ? PitchClass(parts[1], out _) : root;

        foreach ((string name, int[] steps) in Kinds)
        {
            if (name == kind)
                return new Chord(root, steps, bass);
        }

        throw new FormatException($"no chord is called '{symbol}'");
    }

    public Chord Transposed(int semitones) => semitones == 0 ? this : new Chord(Mod(Root + semitones), Steps, Mod(Bass + semitones));

    public bool Contains(int key) => Mod(key) == Bass || Steps.Any(step => Mod(Root + step) == Mod(key));

    /// <summary>Whether a note lies a semitone beside a tone of this chord that it does not belong to.</summary>
    public bool RubsAgainst(int key) => !Contains(key) && (Contains(key + 1) || Contains(key - 1));

    /// <summary>Tone 1 is the bass, 2 and up climb through the chord from its root; the register starts at <paramref name="floor"/>.</summary>
    public int ToneFrom(int floor, int number)
    {
        int root = floor + Mod(Root - floor);
        if (number == 1)
            return floor + Mod(Bass - floor);

        int index = number - 1;
        return root + Steps[index % Steps.Length] + 12 * (index / Steps.Length);
    }

    /// <summary>The tones in close position above <paramref name="floor"/>, so that neighbouring chords share a register.</summary>
    public int CloseTone(int floor, int index)
    {
        int[] tones = [.. Steps.Select(step => floor + Mod(Root + step - floor)).Distinct().Order()];
        return tones[index % tones.Length] + 12 * (index / tones.Length);
    }

    /// <summary>What riffs are made of: the root "r", its octave "R", the fifth "q", and "p" for all three.</summary>
    public IEnumerable<int> RiffTones(int floor, char name)
    {
        int root = floor + Mod(Root - floor);
        int fifth = root + (Steps.Contains(7) ? 7 : Steps.Contains(6) ? 6 : Steps.Contains(8) ? 8 : 12);
        return name switch { 'r' => [root], 'R' => [root + 12], 'q' => [fifth], 'p' => [root, fifth, root + 12], _ => [] };
    }

    private static int PitchClass(string text, out string rest)
    {
        int pitch = text[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, 'B' => 11, _ => throw new FormatException($"'{text}' is no chord") };
        int length = 1;
        if (text.Length > 1 && text[1] is '#' or 'b' && text.Length > 1)
        {
            pitch += text[1] == '#' ? 1 : -1;
            length = 2;
        }

        rest = text[length..];
        return Mod(pitch);
    }

    private static int Mod(int value) => (value % 12 + 12) % 12;
}

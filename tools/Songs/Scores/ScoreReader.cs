using System.Globalization;

namespace Songs.Scores;

/// <summary>Reads a song from its text. Every mistake is reported with the file and the line it stands in.</summary>
public sealed class ScoreReader
{
    private readonly Dictionary<string, string> facts = [];
    private readonly Dictionary<string, Phrase> phrases = [];
    private readonly Ensemble ensemble;
    private readonly List<Section> sections = [];

    private ScoreReader(Ensemble shared) => ensemble = shared.Copy();

    public static Score Read(string path, Ensemble shared)
    {
        var reader = new ScoreReader(shared);
        foreach (Block block in Block.ReadFile(path))
            block.Do(() => reader.ReadBlock(block.Words, block.Lines));

        return reader.Build(Path.GetFileNameWithoutExtension(path));
    }

    private double Bar => Fraction(facts["meter"]) * 4;

    private void ReadBlock(string[] words, IReadOnlyList<string> lines)
    {
        switch (words[0])
        {
            case "phrase":
                phrases.Add(words[1], ReadPhrase(words, lines));
                break;
            case "band":
                ensemble.AddBand(words[1], lines);
                break;
            case "section":
                sections.Add(ReadSection(words, lines));
                break;
            default:
                facts.Add(words[0], string.Join(' ', words[1..]));
                break;
        }
    }

    private Phrase ReadPhrase(string[] words, IReadOnlyList<string> block)
    {
        string name = words[1], key = After(words, "key") ?? facts["key"];
        var tune = new TuneReader(Fraction(facts["unit"]) * 4, Bar, Sharps(key));
        var harmonies = new List<Harmony>();
        double at = 0;
        foreach (string line in block)
        {
            if (line[0] != ':')
            {
                tune.Read(line);
                continue;
            }

            foreach (string bar in line[1..].Trim(' ', '|').Split('|'))
            {
                string[] symbols = Block.Split(bar);
                for (int i = 0; i < symbols.Length; i++)
                {
                    if (symbols[i] != ".")
                        harmonies.Add(new Harmony(at + Bar * i / symbols.Length, Chord.Parse(symbols[i].TrimEnd('!')), symbols[i].EndsWith('!')));
                }

                at += Bar;
            }
        }

        if (harmonies.Count > 0 && Math.Abs(at - tune.Length) > 1e-6)
            throw new FormatException($"phrase {name} has {tune.Length / Bar} bars of melody and {at / Bar} of chords");

        return new Phrase(name, tune.Length, tune.Tones, harmonies, words.Contains("pedal"));
    }

    private Section ReadSection(string[] words, IReadOnlyList<string> block)
    {
        double read(string name, double usual) => Number(After(words, name) ?? facts.GetValueOrDefault(name, usual.ToString(CultureInfo.InvariantCulture)));
        var shapes = new Shapes(read("tile", 0.3), read("doubles", 0), read("slides", 0), read("bigs", 0), read("voices", 0));
        Passage[] passages = [.. block.Select(line => ReadPassage(Block.Split(line)))];
        return new Section(Number(words[1]), (int)Number(After(words, "mood") ?? "1"), Fraction(After(words, "pace") ?? "1/4") * 4, shapes, passages);
    }

    private Passage ReadPassage(string[] words)
    {
        string[] loud = (After(words, "loud") ?? "70").Split('>');
        string[] also = (After(words, "also") ?? "").Split('@');
        return new Passage(phrases[words[0]], words[1] == "alone" ? null : ensemble.Band(words[1]), ensemble.Instrument(After(words, "lead") ?? "piano"))
        {
            LoudFrom = Number(loud[0]),
            LoudTo = Number(loud[^1]),
            Shift = (int)Number(After(words, "shift") ?? "0"),
            Octave = 12 * (int)Number(After(words, "octave") ?? "0"),
            Double = After(words, "double") is { } interval ? (int)Number(interval) : null,
            Also = also[0].Length == 0 ? null : ensemble.Instrument(also[0]),
            AlsoLoudness = also.Length > 1 ? (int)Number(also[1]) : 46,
            Silent = words.Contains("untapped"),
            Pace = After(words, "pace") is { } pace ? Fraction(pace) * 4 : null,
            Tempo = Number(After(words, "tempo") ?? "1"),
            Slows = Number(After(words, "slows") ?? "1"),
            Pumps = Number(After(words, "pumps") ?? "0"),
            Rises = words.Contains("rises"),
        };
    }

    private Score Build(string slug) => new()
    {
        Slug = slug,
        Number = (int)Number(facts["number"]),
        Title = facts["title"],
        Composer = facts["composer"],
        Genre = facts.GetValueOrDefault("genre", "Classical"),
        Tempo = Number(facts["tempo"]),
        Bar = Bar,
        Beat = facts["meter"] is "3/8" or "6/8" or "12/8" ? 1.5 : 1,
        Chart = Enum.Parse<ChartKind>(facts.GetValueOrDefault("chart", "Musical"), ignoreCase: true),
        Level = (int)Number(facts.GetValueOrDefault("level", "1")),
        Kit = ensemble.Kit(facts.GetValueOrDefault("kit", "standard")),
        Front = Number(facts.GetValueOrDefault("front", "4.5")),
        Swing = Swing.Parse(facts.GetValueOrDefault("swing")),
        Loops = facts.ContainsKey("loops"),
        Sections = sections,
    };

    private static string? After(string[] words, string name)
    {
        int index = Array.IndexOf(words, name);
        return index < 0 ? null : words[index + 1];
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    private static double Fraction(string text)
    {
        string[] parts = text.Split('/');
        return parts.Length == 1 ? Number(text) : Number(parts[0]) / Number(parts[1]);
    }

    private static int Sharps(string key) => key switch
    {
        "C" or "Am" => 0, "G" or "Em" => 1, "D" or "Bm" => 2, "A" or "F#m" => 3, "E" or "C#m" => 4, "B" or "G#m" => 5, "F#" or "D#m" => 6, "C#" or "A#m" => 7,
        "F" or "Dm" => -1, "Bb" or "Gm" => -2, "Eb" or "Cm" => -3, "Ab" or "Fm" => -4, "Db" or "Bbm" => -5, "Gb" or "Ebm" => -6, "Cb" or "Abm" => -7, _ => throw new FormatException($"no key is called {key}"),
    };

    /// <summary>"C2" to its key number, where C4 is the middle C.</summary>
    internal static int Key(string name)
    {
        int pitch = Chord.Parse(name[..^1]).Root;
        return 12 * (name[^1] - '0' + 1) + pitch;
    }
}

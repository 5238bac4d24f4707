using System.Globalization;

namespace Songs.Scores;

/// <summary>Reads a song from its text. Every mistake is reported with the file and the line it stands in.</summary>
public sealed class ScoreReader
{
    private readonly Dictionary<string, string> facts = [];
    private readonly Dictionary<string, Phrase> phrases = [];
    private readonly Dictionary<string, Band> bands;
    private readonly List<Section> sections = [];

    private ScoreReader(IReadOnlyDictionary<string, Band> shared) => bands = new Dictionary<string, Band>(shared);

    public static IReadOnlyDictionary<string, Band> ReadBands(string path)
    {
        var reader = new ScoreReader(new Dictionary<string, Band>());
        reader.ReadLines(path);
        return reader.bands;
    }

    public static Score Read(string path, IReadOnlyDictionary<string, Band> shared)
    {
        var reader = new ScoreReader(shared);
        reader.ReadLines(path);
        return reader.Build(Path.GetFileNameWithoutExtension(path));
    }

    private double Bar => Fraction(facts["meter"]) * 4;

    private void ReadLines(string path)
    {
        string[] lines = File.ReadAllLines(path);
        int next = 0;
        while (next < lines.Length)
        {
            int start = next;
            string[] words = Words(lines[next++]);
            if (words.Length == 0)
                continue;

            var block = new List<string>();
            while (next < lines.Length && (lines[next].StartsWith(' ') || lines[next].Trim().Length == 0))
            {
                if (Words(lines[next]).Length > 0)
                    block.Add(string.Join(' ', Words(lines[next])));
                next++;
            }

            try
            {
                switch (words[0])
                {
                    case "phrase":
                        phrases.Add(words[1], ReadPhrase(words, block));
                        break;
                    case "band":
                        bands[words[1]] = ReadBand(words[1], block);
                        break;
                    case "section":
                        sections.Add(ReadSection(words, block));
                        break;
                    default:
                        facts.Add(words[0], string.Join(' ', words[1..]));
                        break;
                }
            }
            catch (Exception error) when (error is FormatException or KeyNotFoundException or ArgumentException or IndexOutOfRangeException)
            {
                throw new FormatException($"{Path.GetFileName(path)}, block at line {start + 1}: {error.Message}", error);
            }
        }
    }

    private Phrase ReadPhrase(string[] words, List<string> block)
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
                string[] symbols = Words(bar);
                for (int i = 0; i < symbols.Length; i++)
                {
                    if (symbols[i] != ".")
                        harmonies.Add(new Harmony(at + Bar * i / symbols.Length, Chord.Parse(symbols[i])));
                }

                at += Bar;
            }
        }

        if (harmonies.Count > 0 && Math.Abs(at - tune.Length) > 1e-6)
            throw new FormatException($"phrase {name} has {tune.Length / Bar} bars of melody and {at / Bar} of chords");

        return new Phrase(name, tune.Length, tune.Tones, harmonies, words.Contains("pedal"));
    }

    private static Band ReadBand(string name, List<string> block)
    {
        var players = new List<Player>();
        foreach (string line in block)
        {
            string[] sides = line.Split(':');
            string[] who = Words(sides[0]);
            string[][] bars = [.. sides[1].Split('|').Select(Words)];
            players.Add(new Player(who[0], Key(who[1]), int.Parse(who[2], CultureInfo.InvariantCulture), who.Contains("rings"), bars));
        }

        return new Band(name, players);
    }

    private Section ReadSection(string[] words, List<string> block)
    {
        Passage[] passages = [.. block.Select(line => ReadPassage(Words(line)))];
        return new Section(Number(words[1]), (int)Number(After(words, "mood") ?? "1"), Fraction(After(words, "pace") ?? "1/4") * 4, passages);
    }

    private Passage ReadPassage(string[] words)
    {
        string[] loud = (After(words, "loud") ?? "70").Split('>');
        return new Passage(phrases[words[0]], words[1] == "alone" ? null : bands[words[1]])
        {
            LoudFrom = Number(loud[0]),
            LoudTo = Number(loud[^1]),
            Shift = (int)Number(After(words, "shift") ?? "0"),
            Double = After(words, "double") is { } interval ? (int)Number(interval) : null,
            Also = After(words, "also"),
            Lead = After(words, "lead") ?? "piano",
            Silent = words.Contains("untapped"),
            Tempo = Number(After(words, "tempo") ?? "1"),
            Slows = Number(After(words, "slows") ?? "1"),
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
        Beat = facts["meter"] is "3/8" or "6/8" ? 1.5 : 1,
        Chart = Enum.Parse<ChartKind>(facts.GetValueOrDefault("chart", "Musical"), ignoreCase: true),
        Level = (int)Number(facts.GetValueOrDefault("level", "1")),
        Tile = Number(facts.GetValueOrDefault("tile", "0.3")),
        Doubles = (int)Number(facts.GetValueOrDefault("doubles", "0")),
        Slides = (int)Number(facts.GetValueOrDefault("slides", "0")),
        Bigs = (int)Number(facts.GetValueOrDefault("bigs", "0")),
        Voices = (int)Number(facts.GetValueOrDefault("voices", "0")),
        Loops = facts.ContainsKey("loops"),
        Sections = sections,
    };

    private static string[] Words(string line)
    {
        int comment = line.StartsWith('#') ? 0 : line.IndexOf(" # ", StringComparison.Ordinal);
        return (comment < 0 ? line : line[..comment]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }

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
        "C" or "Am" => 0, "G" or "Em" => 1, "D" or "Bm" => 2, "A" or "F#m" => 3, "E" or "C#m" => 4, "B" or "G#m" => 5,
        "F" or "Dm" => -1, "Bb" or "Gm" => -2, "Eb" or "Cm" => -3, "Ab" or "Fm" => -4, _ => throw new FormatException($"no key is called {key}"),
    };

    /// <summary>"C2" to its key number, where C4 is the middle C.</summary>
    internal static int Key(string name)
    {
        int pitch = Chord.Parse(name[..^1]).Root;
        return 12 * (name[^1] - '0' + 1) + pitch;
    }
}

using System.Globalization;

namespace Songs.Scores;

/// <summary>The instruments, drum kits and shared bands that any score may ask for by name.</summary>
public sealed class Ensemble
{
    private readonly Dictionary<string, Instrument> instruments = [];
    private readonly Dictionary<string, int> kits = new() { ["standard"] = 0 };
    private readonly Dictionary<string, Band> bands = [];

    /// <summary>Reads _instruments.txt and _bands.txt of a folder.</summary>
    public static Ensemble Read(string folder)
    {
        var ensemble = new Ensemble();
        foreach (Block block in Block.ReadFile(Path.Combine(folder, "_instruments.txt")))
            block.Do(() => ensemble.AddInstrument(block.Words));

        foreach (Block block in Block.ReadFile(Path.Combine(folder, "_bands.txt")))
            block.Do(() => ensemble.AddBand(block.Words[1], block.Lines));

        return ensemble;
    }

    /// <summary>A copy that a score may add its own bands to.</summary>
    public Ensemble Copy()
    {
        var copy = new Ensemble();
        foreach ((string name, Instrument instrument) in instruments)
            copy.instruments[name] = instrument;
        foreach ((string name, int program) in kits)
            copy.kits[name] = program;
        foreach ((string name, Band band) in bands)
            copy.bands[name] = band;
        return copy;
    }

    public Instrument Instrument(string name) =>
        instruments.TryGetValue(name, out Instrument? found) ? found : throw new FormatException($"no instrument is called '{name}'");

    /// <summary>The program of a drum kit.</summary>
    public int Kit(string name) => kits.TryGetValue(name, out int found) ? found : throw new FormatException($"no drum kit is called '{name}'");

    /// <summary>One band, or several that play together: "beat+riff".</summary>
    public Band Band(string names)
    {
        Band[] parts = [.. names.Split('+').Select(name => bands.TryGetValue(name, out Band? found) ? found : throw new FormatException($"no band is called '{name}'"))];
        return parts.Length == 1 ? parts[0] : new Band(names, [.. parts.SelectMany(part => part.Players)]);
    }

    public void AddBand(string name, IEnumerable<string> lines) => bands[name] = new Band(name, [.. lines.SelectMany(ReadPlayers)]);

    private void AddInstrument(string[] words)
    {
        switch (words[0])
        {
            case "drum":
                instruments.Add(words[1], new Instrument(words[1], -1, 64, 30) { DrumKey = Whole(words[2]) });
                break;
            case "kit":
                kits[words[1]] = Whole(words[2]);
                break;
            default:
                double ahead = words.Length > 4 ? Whole(words[4]) / 1000.0 : 0;
                instruments.Add(words[0], new Instrument(words[0], Whole(words[1]), Whole(words[2]), Whole(words[3])) { Ahead = ahead });
                break;
        }
    }

    /// <summary>A player with a pattern, or after "with" everyone of another band.</summary>
    private IEnumerable<Player> ReadPlayers(string line)
    {
        string[] sides = line.Split(':');
        string[] who = Block.Split(sides[0]);
        if (who[0] == "with")
            return Band(who[1]).Players;

        string[][] bars = [.. sides[1].Split('|').SelectMany(ReadBar)];
        return [new Player(Instrument(who[0]), ScoreReader.Key(who[1]), Whole(who[2]), who.Contains("rings"), bars)];
    }

    /// <summary>One bar of steps, which "*7" at its end plays seven times.</summary>
    private static IEnumerable<string[]> ReadBar(string text)
    {
        string[] steps = Block.Split(text);
        return steps[^1].StartsWith('*') ? Enumerable.Repeat(steps[..^1], Whole(steps[^1][1..])) : [steps];
    }

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}

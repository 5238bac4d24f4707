using System.Globalization;
using Songs.Music;
using Songs.Scores;

namespace Songs.Effects;

/// <summary>Reads the recipes of the short sounds.</summary>
public static class EffectReader
{
    public static IReadOnlyList<Effect> Read(string path, Ensemble ensemble)
    {
        var effects = new List<Effect>();
        var parts = new List<Part>();
        var sounds = new List<Sound>();
        foreach (string line in File.ReadLines(path))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#")
                continue;

            if (!line.StartsWith(' '))
            {
                (parts, sounds) = ([], []);
                effects.Add(new Effect(words[0], Number(words[1]), Number(words[2]), parts, sounds));
                continue;
            }

            Instrument instrument = ensemble.Instrument(words[0]);
            int part = parts.FindIndex(found => found.Instrument == instrument);
            if (part < 0)
            {
                part = parts.Count;
                parts.Add(new Part(instrument, 0) { Program = instrument.IsDrum ? 0 : instrument.Program });
            }

            foreach (string key in words[1].Split('+'))
                sounds.Add(new Sound(Number(words[2]), Number(words[3]), part, instrument.IsDrum ? instrument.DrumKey : ScoreReader.Key(key), (int)Number(words[4])));
        }

        return effects;
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}

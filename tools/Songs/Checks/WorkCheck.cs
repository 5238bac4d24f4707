using System.Globalization;
using Songs.Scores;

namespace Songs.Checks;

/// <summary>
/// Compares the phrases of a score with the notes of the work, bar by bar. The work comes as a table with a line a note: its
/// quarter, its length and its key, separated by tabs. The whole song may stand in another key.
/// </summary>
public sealed class WorkCheck
{
    private readonly List<(double At, int Key)> work = [];
    private readonly Dictionary<(int Moment, int Pitch), int> struck = [];

    public WorkCheck(string path)
    {
        foreach (string[] cells in File.ReadLines(path).Where(line => line.Length > 0 && char.IsDigit(line[0])).Select(line => line.Split('\t')))
        {
            (double at, int key) = (double.Parse(cells[0], CultureInfo.InvariantCulture), int.Parse(cells[2], CultureInfo.InvariantCulture));
            work.Add((at, key));
            struck[(Moment(at), key % 12)] = 1;
        }
    }

    /// <summary>The bars that are found nowhere in the work as they are written, with how many of their notes were.</summary>
    public IEnumerable<string> FindDifferences(Score score)
    {
        Phrase[] phrases = [.. score.Sections.SelectMany(section => section.Passages).Select(passage => passage.Phrase).Distinct()];
        (int shift, double scale) = (from semitones in Enumerable.Range(0, 12) from factor in new[] { 1, 0.5, 2 } select (semitones, factor))
            .MaxBy(choice => phrases.Sum(phrase => Bars(score, phrase).Sum(bar => Found(bar, choice.semitones, choice.factor)) * (choice.semitones == 0 && choice.factor == 1 ? 1.05 : 1)));
        yield return $"{score.Slug}: {shift} semitones, lengths x {scale}";
        foreach (Phrase phrase in phrases)
        {
            int number = 0;
            foreach (Tone[] bar in Bars(score, phrase))
            {
                number++;
                int found = Found(bar, shift, scale);
                if (found < bar.Length)
                    yield return $"    {phrase.Name}, bar {number}: {found} of {bar.Length} notes";
            }
        }
    }

    private static IEnumerable<Tone[]> Bars(Score score, Phrase phrase) =>
        Enumerable.Range(0, (int)Math.Round(phrase.Length / score.Bar)).Select(bar => phrase.Melody
            .Where(tone => !tone.IsGrace && !tone.Under && Math.Floor(tone.At / score.Bar + 1e-6) == bar).Select(tone => tone with { At = tone.At - bar * score.Bar }).ToArray());

    /// <summary>The most notes of a bar that any place of the work has in the same order and rhythm.</summary>
    private int Found(Tone[] bar, int shift, double scale) => bar.Length == 0 ? 0
        : work.Where(note => (note.Key - bar[0].Key - shift + 120) % 12 == 0).Select(note => note.At - bar[0].At * scale).Distinct()
            .Select(start => bar.Count(tone => IsStruck(start + tone.At * scale, (tone.Key + shift) % 12))).DefaultIfEmpty(0).Max();

    private bool IsStruck(double at, int pitch) => Enumerable.Range(Moment(at) - 1, 3).Any(moment => struck.ContainsKey((moment, pitch)));

    private static int Moment(double at) => (int)Math.Round(at * 24);
}

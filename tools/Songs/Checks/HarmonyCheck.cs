using Songs.Scores;

namespace Songs.Checks;

/// <summary>Finds melody notes that lie a semitone beside a tone of their chord on a strong beat. A chord marked "!" may rub: the work itself does so.</summary>
public static class HarmonyCheck
{
    public static IEnumerable<string> FindClashes(Score score)
    {
        double step = score.Bar % 2 == 0 && score.Bar > 2 || score.Beat == 1.5 && score.Bar > 1.5 ? score.Bar / 2 : score.Bar;
        foreach (Phrase phrase in score.Sections.SelectMany(section => section.Passages).Where(passage => passage.Band != null).Select(passage => passage.Phrase).Distinct())
        {
            for (double at = 0; at < phrase.Length; at += step)
            {
                if (phrase.Harmonies.LastOrDefault(harmony => harmony.At <= at + 1e-6) is not { Chord: { } chord, IsBold: false })
                    continue;

                foreach (Tone tone in phrase.Melody.Where(tone => !tone.IsGrace && tone.At <= at + 1e-6 && tone.End > at + 0.1 && chord.RubsAgainst(tone.Key)))
                    yield return $"{score.Slug}: in {phrase.Name}, bar {Math.Floor(at / score.Bar) + 1}, beat {at % score.Bar / score.Beat + 1}, {Name(tone.Key)} rubs against {Name(chord.Root)} {string.Join(' ', chord.Steps)}";
            }
        }
    }

    private static string Name(int key) => new[] { "C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B" }[key % 12];
}

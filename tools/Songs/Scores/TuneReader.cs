using System.Globalization;
using System.Text.RegularExpressions;

namespace Songs.Scores;

/// <summary>Reads a line of melody: letters for pitches, numbers for lengths, bars that must add up.</summary>
internal sealed partial class TuneReader(double unit, double bar, int sharps)
{
    private static readonly string SharpOrder = "FCGDAEB";

    private readonly List<Tone> tones = [];
    private double now;
    private double lineStart;
    private bool under;
    private double upbeat;
    private bool tied;
    private int inGroup;
    private double groupScale = 1;
    private Match? graces;

    /// <summary>The length of a grace note in quarters.</summary>
    private const double GraceLength = 0.11;

    public IReadOnlyList<Tone> Tones => [.. tones.Select(tone => tone with { At = tone.At - upbeat })];

    public double Length => Math.Ceiling((now - upbeat) / bar - 1e-6) * bar;

    /// <summary>Reads a line of the tune, or after "&amp;" the voice that sounds under the line before.</summary>
    public void Read(string line)
    {
        double end = now;
        under = line[0] == '&';
        if (under)
            (now, line) = (lineStart, line[1..]);

        lineStart = now;
        foreach (Match match in Tokens().Matches(line))
        {
            string token = match.Value;
            switch (token[0])
            {
                case '|':
                    CheckBar(line);
                    break;
                case '>':
                    upbeat = now;
                    break;
                case '-':
                    tied = true;
                    break;
                case '{':
                    graces = match;
                    break;
                case '(':
                    inGroup = token[1] - '0';
                    groupScale = (inGroup == 3 ? 2.0 : 4.0) / inGroup;
                    break;
                default:
                    AddNotes(match);
                    break;
            }
        }

        now = under ? Math.Max(end, now) : now;
        string rest = Tokens().Replace(line, "").Trim();
        if (rest.Length > 0)
            throw new FormatException($"'{rest}' is no music, in: {line}");
    }

    private void CheckBar(string line)
    {
        double bars = (now - upbeat) / bar;
        if (Math.Abs(bars - Math.Round(bars)) > 1e-6)
            throw new FormatException($"bar {Math.Ceiling(bars)} ends after {(bars - Math.Floor(bars)) * bar:0.###} quarters instead of {bar}, in: {line}");
    }

    private void AddNotes(Match match)
    {
        double length = unit * ReadLength(match.Groups["length"].Value);
        if (inGroup > 0)
        {
            length *= groupScale;
            inGroup--;
        }

        AddGraces();
        bool accent = match.Groups["accent"].Success, trills = match.Groups["trill"].Success;
        foreach (Match pitch in Pitches().Matches(match.Groups["pitches"].Value))
        {
            if (pitch.Value == "z")
                continue;

            int key = KeyOf(pitch);
            int last = tones.FindLastIndex(tone => tone.Key == key);
            if (tied && last >= 0 && Math.Abs(tones[last].End - now) < 1e-6)
                tones[last] = tones[last] with { Length = tones[last].Length + length };
            else
                tones.Add(new Tone(now, length, key, accent, under) { Trill = trills ? StepAbove(pitch) - key : 0 });
        }

        tied = false;
        now += length;
    }

    /// <summary>Grace notes take their time from the note before, so that the one they adorn is on time.</summary>
    private void AddGraces()
    {
        Match[] pitches = graces == null ? [] : Pitches().Matches(graces.Value).ToArray();
        for (int i = 0; i < pitches.Length; i++)
            tones.Add(new Tone(now - (pitches.Length - i) * GraceLength, GraceLength, KeyOf(pitches[i]), false, under) { IsGrace = true });

        graces = null;
    }

    /// <summary>The next key of the scale, with which a note trills.</summary>
    private int StepAbove(Match pitch)
    {
        int key = KeyOf(pitch);
        int[] scale = [.. "CDEFGAB".Select(letter => KeyOf(Pitches().Match(letter.ToString())) % 12)];
        return Enumerable.Range(key + 1, 3).First(next => scale.Contains(next % 12));
    }

    private int KeyOf(Match pitch)
    {
        string sign = pitch.Groups["sign"].Value;
        char letter = pitch.Groups["letter"].Value[0];
        char upper = char.ToUpperInvariant(letter);
        int key = 60 + upper switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, _ => 11 };
        if (char.IsLower(letter))
            key += 12;

        foreach (char mark in pitch.Groups["octave"].Value)
            key += mark == '\'' ? 12 : -12;

        if (sign.Length > 0)
            return key + sign.Count(c => c == '^') - sign.Count(c => c == '_');

        int order = SharpOrder.IndexOf(upper);
        if (sharps > order)
            return key + 1;

        return -sharps > 6 - order ? key - 1 : key;
    }

    private static double ReadLength(string text)
    {
        if (text.Length == 0)
            return 1;

        int slash = text.IndexOf('/');
        string above = slash < 0 ? text : text[..slash], below = slash < 0 ? "" : text[slash..].TrimStart('/');
        double length = above.Length == 0 ? 1 : double.Parse(above, CultureInfo.InvariantCulture);
        if (below.Length > 0)
            return length / double.Parse(below, CultureInfo.InvariantCulture);

        return length / Math.Pow(2, text.Count(c => c == '/'));
    }

    [GeneratedRegex(@"\||>|-|\([35]|\{[^}]*\}|(?<pitches>\[[^\]]+\]|z|[\^_=]*[A-Ga-g][',]*)(?<length>\d*(/+\d*)?)(?<accent>!)?(?<trill>~)?")]
    private static partial Regex Tokens();

    [GeneratedRegex(@"z|(?<sign>[\^_=]*)(?<letter>[A-Ga-g])(?<octave>[',]*)")]
    private static partial Regex Pitches();
}

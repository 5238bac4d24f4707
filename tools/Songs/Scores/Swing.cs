using System.Globalization;

namespace Songs.Scores;

/// <summary>Of each pair of short notes the first lasts longer: its share of the pair, and the length of a pair in quarters.</summary>
public sealed record Swing(double Share, double Pair)
{
    public static readonly Swing None = new(0.5, 1);

    /// <summary>Reads "0.62" for eighths, or "0.56 1/16" for sixteenths.</summary>
    public static Swing Parse(string? text)
    {
        if (text == null)
            return None;

        string[] words = text.Split(' ');
        return new Swing(double.Parse(words[0], CultureInfo.InvariantCulture), words.Length > 1 && words[1] == "1/16" ? 0.5 : 1);
    }

    /// <summary>Where a written moment is played, in quarters.</summary>
    public double Place(double quarter)
    {
        if (Share == 0.5)
            return quarter;

        double pair = Math.Floor(quarter / Pair + 1e-9), way = Math.Max(0, quarter / Pair - pair);
        return Pair * (pair + (way < 0.5 ? way * 2 * Share : Share + (way - 0.5) * 2 * (1 - Share)));
    }
}

using System.Globalization;

namespace Game.Charts.Onset;

/// <summary>A genre and how sure the analysis is of it, in percent.</summary>
public sealed record SongGenre(GenreEnum Genre, float Confidence)
{
    static readonly string[] Names =
        ["Blues", "Classical", "Country", "Electronic", "Folk", "Hip-Hop", "Instrumental", "Jazz", "Pop", "Rock", "RnB", "Spoken"];

    /// <summary>Reads "Pop=0.7,Rock=0.2". A text without a list gives none.</summary>
    public static List<SongGenre>? Parse(string text)
    {
        if (!text.Contains(',') || !text.Contains('=')) return null;

        var genres = new List<SongGenre>();
        foreach (var part in text.Trim().Split(','))
        {
            var pair = part.Trim().Split('=');
            var name = Array.IndexOf(Names, pair[0]);
            _ = float.TryParse(pair[1], CultureInfo.InvariantCulture, out var confidence);
            genres.Add(new SongGenre(name < 0 ? GenreEnum.Unknown : (GenreEnum)name, confidence * 100));
        }
        return genres;
    }
}

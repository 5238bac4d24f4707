using System.Globalization;
using Game.Profile;

namespace Game.Social;

/// <summary>Who is ahead in a song: by score, crowns, stars, and the name at last.</summary>
public sealed class CompareInfoPlayerInSong : IComparer<InfoPlayerInSong>
{
    public static CompareInfoPlayerInSong Instance { get; } = new();

    public int Compare(InfoPlayerInSong? one, InfoPlayerInSong? other)
    {
        if (one == null || other == null) return (one == null).CompareTo(other == null);
        var order = ScoreOf(other).CompareTo(ScoreOf(one));
        if (order == 0) order = other.crown.CompareTo(one.crown);
        if (order == 0) order = StarsOf(other).CompareTo(StarsOf(one));
        return order != 0 ? order : string.Compare(other.player_name, one.player_name, CultureInfo.CurrentCulture, CompareOptions.None);
    }

    private static int ScoreOf(InfoPlayerInSong row) => MultiplierSystem.ScoreThatCounts(row.score, row.scoreMult);

    /// <summary>A crown is won with three stars, though some records name only the crown.</summary>
    private static int StarsOf(InfoPlayerInSong row) => row.star != 0 ? row.star : row.crown > 0 ? row.crown + 3 : 0;
}

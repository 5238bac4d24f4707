namespace Game.Social;

public partial class TournamentPopup
{
    /// <summary>The tournament's ranking, the best first; empty until it was loaded.</summary>
    public static TournamentPlayerRank[] ranks = [];
}

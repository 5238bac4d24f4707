namespace Game.Profile;

/// <summary>What the tournament and the rest of the game tell each other.</summary>
public static class TournamentState
{
    /// <summary>The tournament's ranking, the best first; empty until it was loaded.</summary>
    public static TournamentPlayerRank[] ranks = [];

    /// <summary>Of the last answer: 2 while the tournament runs, 3 once it has ended.</summary>
    public static int tournamentStatus = -1;

    /// <summary>The profile came from another device: the next sign-in looks for the player's entry.</summary>
    public static bool needCheckTournament;

    /// <summary>A new best score was sent: ranks are out of date.</summary>
    public static bool callUpdateScore;
}

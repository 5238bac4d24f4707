namespace Game.Social;

// What the rest of the game tells the tournament screens.
public partial class TournamentPopup
{
    /// <summary>The next social sign-in has to look for the player's entry in the tournament.</summary>
    public static bool needCheckTournament;

    /// <summary>A new best score was sent: ranks are out of date.</summary>
    public static bool callUpdateScore;
}

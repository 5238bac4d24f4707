namespace Game.Profile;

/// <summary>A row of the tournament's ranking.</summary>
public class TournamentPlayerRank
{
    /// <summary>The install that takes part; players find themselves by it.</summary>
    public string appsflyer_id = "";

    public string facebook_id = "";
    public string name = "";
    public string avatar = "";
    public int score;
}

namespace Game.Social;

/// <summary>A row of the tournament's ranking.</summary>
public partial class TournamentPlayerRank
{
    public string appsflyer_id = "";
    public string facebook_id = "";
    public string name = "";
    public int score;
}

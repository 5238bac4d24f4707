namespace Game.Social;

/// <summary>A row of the world's ranking over all songs.</summary>
public class GlobalRankingPlayer : DataRanking
{
    public int level;
    public long total_ranking;
    public int total_crown;
    public long total_star;
    public string user_id = "";
    public string user_name = "";
    public string avatar = "";
    public string country = "";
}

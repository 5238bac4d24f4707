namespace Game.Online;

/// <summary>A season of ranked battles, and what it gives.</summary>
public class SeasonRanking
{
    public int season;
    public string detail = "";
    public string status = "";
    public int total_players;
    public ulong time_start;
    public ulong time_end;

    /// <summary>In days.</summary>
    public int duration;

    /// <summary>By rank, the best first.</summary>
    public List<SeasonReward> season_rewards = [];
}

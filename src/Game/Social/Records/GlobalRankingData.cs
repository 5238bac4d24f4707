namespace Game.Social;

/// <summary>The world's ranking over all songs.</summary>
public class GlobalRankingData
{
    public List<GlobalRankingPlayer> data = [];
    public string? extra;

    /// <summary>The player's own place, from 1; -1 outside.</summary>
    public int index_me;

    /// <summary>1 is a success.</summary>
    public int result_code;

    public long server_time;
}

namespace Game.Social;

/// <summary>A song's ranking of all players.</summary>
public class SongRankingGlobal
{
    public int result_code;

    /// <summary>The player's own place, from 1; -1 outside.</summary>
    public int index_me;

    public List<UserGlobalBySong> data = [];
}

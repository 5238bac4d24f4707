namespace Game.Social;

/// <summary>A song's ranking of all players.</summary>
public partial class SongRankingGlobal
{
    /// <summary>The player's own place, from 1.</summary>
    public int index_me;
    public List<UserGlobalBySong> data = [];
}

namespace Game.Social;

/// <summary>What friends reached, by song.</summary>
public partial class AllSongRanking
{
    private readonly Dictionary<string, List<InfoPlayerInSong>> bySong = [];

    /// <summary>The friends in a song, sorted. The list belongs to the ranking; copy it before changing it.</summary>
    public List<InfoPlayerInSong> GetListPlayerBySongId(string songId) => bySong.GetValueOrDefault(songId) ?? [];

    public void SetListPlayer(string songId, List<InfoPlayerInSong> players) => bySong[songId] = players;
}

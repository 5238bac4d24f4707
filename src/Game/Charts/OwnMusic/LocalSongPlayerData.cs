using Game.Profile;

namespace Game.Charts.OwnMusic;

/// <summary>The player's favourites and results among the songs of their own.</summary>
public sealed class LocalSongPlayerData
{
    public List<PlayerSongModel> songs = [];
    public List<int> favoritedSongs = [];
}

namespace Game.Playlists;

/// <summary>All playlists, and the one that changed.</summary>
public partial class PlaylistEventArgs(List<Playlist> playlists, Playlist? lastUpdatedPlaylist) : EventArgs
{
    public List<Playlist> playlists = playlists;
    public Playlist? lastUpdatedPlaylist = lastUpdatedPlaylist;
}

using Game.Profile;

namespace Game.Playlists;

/// <summary>All playlists, and the one that changed.</summary>
public class PlaylistEventArgs(List<Playlist> playlists, Playlist? lastUpdatedPlaylist, EventType eventType = EventType.LOAD) : EventArgs
{
    public List<Playlist> playlists = playlists;
    public Playlist? lastUpdatedPlaylist = lastUpdatedPlaylist;
    public EventType eventType = eventType;
}

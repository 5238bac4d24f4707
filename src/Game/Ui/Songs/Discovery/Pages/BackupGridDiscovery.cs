using System.Numerics;
using Game.Config;

namespace Game.Ui.Songs;

/// <summary>An open grid, kept while a song is played. One of its lists is set; those of a later folder come by their type alone.</summary>
public sealed class BackupGridDiscovery
{
    public string title = "";
    public List<ConfigSongPackItem>? album;
    public List<GenreConfigInfo>? genre;
    public List<ConfigArtistDiscoveryItem>? artist;
    public int gridType;

    /// <summary>The first cell in sight, and how far below the top it begins.</summary>
    public Vector2 pos;
}

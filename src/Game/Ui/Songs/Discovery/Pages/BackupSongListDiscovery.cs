using System.Numerics;
using Game.Config;

namespace Game.Ui.Songs;

/// <summary>An open list of songs, kept while one of them is played.</summary>
public sealed class BackupSongListDiscovery
{
    /// <summary>The first song in sight, and how far below the top it begins.</summary>
    public Vector2 pos;

    public string title = "";

    /// <summary>The line below the title, where it is no count.</summary>
    public string description = "";

    public int typePlayed;
    public int total;
    public List<ConfigSongDataItem> data = [];
    public string genre = "";
    public string pageToken = "";
    public bool endOfList;
    public string troveID = "";
}

using System.Text.Json.Serialization;

namespace Game.Playlists;

/// <summary>Songs that the player, or the game, put together.</summary>
public partial class Playlist
{
    public string id = "";
    public string name = "";
    public int iconIndex;
    public string? iconUrl;
    public string? widecardUrl;

    /// <summary>The songs by content id, in the order in which they came.</summary>
    public List<string> songIds = [];

    public bool isFavorite;
    public DateTime timeCreated;

    /// <summary>The shared playlist that this one is a copy of; else empty.</summary>
    public string originalId = "";

    /// <summary>It comes with the game, and is never stored with the player's own.</summary>
    [JsonIgnore] public bool IsPersistent;
}

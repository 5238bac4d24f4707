using System.Text.Json.Serialization;

namespace Game.Profile;

/// <summary>Songs that the player, or the game, put together.</summary>
public class Playlist
{
    [JsonPropertyName("Id")] public string id = "";
    [JsonPropertyName("Name")] public string name = "";

    /// <summary>Its picture by the row of the table of pictures, where it has no address.</summary>
    [JsonPropertyName("IconIndex")] public int iconIndex;

    [JsonPropertyName("IconUrl")] public string? iconUrl;
    [JsonPropertyName("WidecardUrl")] public string? widecardUrl;

    /// <summary>The songs by content id, in the order in which they came.</summary>
    [JsonPropertyName("SongIds")] public List<string> songIds = [];

    [JsonPropertyName("IsFavorite")] public bool isFavorite;
    [JsonPropertyName("TimeCreated")] public DateTime timeCreated;

    /// <summary>The shared playlist that this one is a copy of; else empty.</summary>
    [JsonPropertyName("OriginalId")] public string originalId = "";

    /// <summary>It comes with the game, and is never stored with the player's own.</summary>
    [JsonIgnore] public bool IsPersistent;

    /// <summary>As players read it: those of the game have a name in each language.</summary>
    [JsonIgnore] public Words ShownName => IsPersistent ? Words.NameOf("Playlist", name) : Words.Plain(name);

    [JsonIgnore] public int Count => songIds.Count;

    /// <summary>False when the song is there already.</summary>
    public bool AddSong(string songId)
    {
        if (IsSongInPlaylist(songId)) return false;
        songIds.Add(songId);
        return true;
    }

    public bool RemoveSong(string songId) => songIds.Remove(songId);

    public bool IsSongInPlaylist(string songId) => songIds.Contains(songId);

    /// <summary>What is missing in a stored form is empty.</summary>
    internal Playlist Mended()
    {
        (id, name, originalId, songIds) = (id ?? "", name ?? "", originalId ?? "", songIds ?? []);
        return this;
    }
}

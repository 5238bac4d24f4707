using System.Text.Json.Serialization;

namespace Game.Config;

/// <summary>Anything a song list can show as one cell.</summary>
public class DataItemSongList(ItemSongType type)
{
    [JsonIgnore] public ItemSongType typeData = type;

    public ItemSongType GetTypeData() => typeData;
}

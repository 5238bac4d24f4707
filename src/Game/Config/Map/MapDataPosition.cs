using System.Text.Json.Serialization;

namespace Game.Config;

/// <summary>One page of the home song map: its song slots, and the stars at which it opens.</summary>
public class MapDataPosition
{
    public int id;

    /// <summary>The profile keeps opened pages by this name.</summary>
    public string mapName = "";

    public int amountStarUnlock;
    public List<MapItemPosition> items = [];

    /// <summary>The name that players read. A place that is visited again has a number after it.</summary>
    [JsonIgnore]
    public Words Title
    {
        get
        {
            var place = mapName.TrimEnd("0123456789".ToCharArray());
            var key = "Map." + place.Trim();
            if (Localization.Get(key) is var name && (name.Length == 0 || name == key)) return Words.Plain(mapName);
            return place == mapName ? key : Words.Of("Map.Again", (Words)key, mapName[place.Length..]);
        }
    }
}

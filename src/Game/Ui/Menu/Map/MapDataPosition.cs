using System.Text.Json.Serialization;
using Game.Kit;

namespace Game.Ui.Menu;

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
            var end = mapName.TrimEnd("0123456789".ToCharArray());
            var name = Localization.Get("Map." + end.Trim());
            return Words.Plain(name.Length == 0 || name == "Map." + end.Trim() ? mapName : name + mapName[end.TrimEnd().Length..]);
        }
    }
}

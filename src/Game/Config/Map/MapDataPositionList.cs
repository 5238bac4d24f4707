
namespace Game.Config;

/// <summary>The pages of the home song map, from left to right.</summary>
public class MapDataPositionList
{
    public List<MapDataPosition> maps = [];

    /// <summary>The table as it was read, and the pages that were last made from it.</summary>
    private List<MapDataPosition> drawn = [], made = [];

    public MapDataPosition? GetPrevMap(MapDataPosition? map)
    {
        var index = map == null ? -1 : maps.FindIndex(page => page.id == map.id);
        return index > 0 ? maps[index - 1] : null;
    }

    /// <summary>The stars from the page before to this one.</summary>
    public int GetAmountUnlockMap(MapDataPosition? map) => map == null ? 0 : map.amountStarUnlock - (GetPrevMap(map)?.amountStarUnlock ?? 0);

    /// <summary>
    /// The table draws each place once. Longer song lists travel through the places again, and pages that would be empty are
    /// left out, since nobody could collect the stars for them.
    /// </summary>
    internal void FitTo(int songs)
    {
        // Other songs may have needed fewer pages before.
        if (maps != made) drawn = maps;
        if (drawn.Count == 0 || songs == 0 || drawn.Exists(static page => page.items.Count == 0)) return;
        var step = Math.Max(1, drawn.Count > 1 ? drawn[^1].amountStarUnlock - drawn[^2].amountStarUnlock : drawn[0].items.Count);
        maps = made = [];
        for (var (i, slots) = (0, 0); slots < songs; i++)
        {
            var place = drawn[i % drawn.Count];
            maps.Add(i < drawn.Count ? place : new MapDataPosition
            {
                id = i + 1, mapName = $"{place.mapName} {i / drawn.Count + 1}", amountStarUnlock = maps[i - 1].amountStarUnlock + step, items = place.items,
            });
            slots += place.items.Count;
        }
    }
}

using Game.Config;
using Game.Profile;

namespace Game.Ui.Menu;

/// <summary>Which pages of the home song map the player's stars open.</summary>
public static class MapProgress
{
    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    /// <summary>Makes as many pages as the songs need, and opens those that the stars allow.</summary>
    public static void Init(this MapDataPositionList map)
    {
        map.FitTo(ConfigManager.Instance.configSongData?.count ?? 0);
        var stars = Player.GetTotalStar();
        foreach (var page in map.maps) map.UnlockMap(stars, page);
    }

    /// <summary>The next page to open; null when all are open.</summary>
    /// <param name="isUnlockNewMap">The stars already allow it.</param>
    public static MapDataPosition? GetNextMap(this MapDataPositionList map, int currentStar, out bool isUnlockNewMap)
    {
        var next = map.maps.Find(static page => !Player.IsMapUnlock(page.mapName));
        isUnlockNewMap = next != null && currentStar >= next.amountStarUnlock;
        return next;
    }

    public static MapDataPosition? GetNextMap(this MapDataPositionList map, int currentStar) => map.GetNextMap(currentStar, out _);

    /// <summary>Records a page as open; false when it was open already or stars are missing.</summary>
    public static bool UnlockMap(this MapDataPositionList map, int currentStar, MapDataPosition page)
    {
        if (currentStar < page.amountStarUnlock || Player.IsMapUnlock(page.mapName)) return false;
        Player.AddUnlockMap(page.mapName);
        return true;
    }
}

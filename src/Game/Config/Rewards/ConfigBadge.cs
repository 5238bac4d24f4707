namespace Game.Config;

/// <summary>The badges, in steps by type.</summary>
public class ConfigBadge : GConfigDataTable<ConfigBadgeItem>
{
    private readonly OrderedDictionary<BADGE_TYPE, List<ConfigBadgeItem>> keyValuePairs = [];

    public List<ConfigBadgeItem> GetAllBadgeItemByType(BADGE_TYPE type)
    {
        if (keyValuePairs.TryGetValue(type, out var known)) return known;
        var badges = records.FindAll(badge => badge.GetTypeBadge() == type);
        if (badges.Count > 0) keyValuePairs[type] = badges;
        return badges;
    }

    /// <summary>The types that have badges, in the order in which they were first asked for.</summary>
    public List<BADGE_TYPE> GetAllTypeBadge()
    {
        for (var type = BADGE_TYPE.NONE + 1; type < BADGE_TYPE.MAX; type++) GetAllBadgeItemByType(type);
        return [.. keyValuePairs.Keys];
    }

    protected override void OnDataLoaded() => keyValuePairs.Clear();
}

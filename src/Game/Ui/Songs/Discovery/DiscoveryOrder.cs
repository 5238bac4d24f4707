using Game.Config;

namespace Game.Ui.Songs;

/// <summary>Which rows the main page of discovery has, and in which order.</summary>
internal static class DiscoveryOrder
{
    private const int ShardPlace = 2;

    /// <param name="layout">As it was configured; it stays as it is.</param>
    /// <param name="hasShards">Adds the songs that open with collected music notes, in second place.</param>
    public static List<DiscoveryCateModel> Of(IEnumerable<DiscoveryCateModel>? layout, bool hasShards)
    {
        List<DiscoveryCateModel> rows = [.. (layout ?? []).Where(static row => row.pos >= 1 && row.id != (int)E_DISCOVERY.NONE).OrderBy(static row => row.pos)];
        if (!hasShards) return rows;
        // After those that stand in the first place: with none in the second, it comes first.
        var at = Math.Max(0, rows.FindLastIndex(static row => row.pos == ShardPlace));
        rows = rows.ConvertAll(static row => row.pos < ShardPlace ? row : Lower(row));
        rows.Insert(at, new DiscoveryCateModel { id = (int)E_DISCOVERY.SONG_SHARD, name = "Music Note", localized = "1128", pos = ShardPlace, limit = 7 });
        return rows;
    }

    /// <summary>Kid mode brings a layout of its own.</summary>
    public static List<DiscoveryCateModel> ForKids() =>
        Of(JsonMapper.ReadOr<List<DiscoveryCateModel>>(AbtestController.Instance.GetDataOptionAb(ABName.AB_KID_MODE), static () => []), hasShards: false);

    private static DiscoveryCateModel Lower(DiscoveryCateModel row) =>
        new() { id = row.id, name = row.name, localized = row.localized, pos = row.pos + 1, limit = row.limit, packid = row.packid };
}

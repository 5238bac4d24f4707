using Game.Charts.OwnMusic;
using Game.Config;
using Game.Profile;

namespace Game.Ui.Songs;

/// <summary>What stands in each tab of the older song list, from the top down: songs, albums, rewards of levels and headings.</summary>
internal static class SongListRows
{
    /// <param name="songs">Those of the tab, in their order.</param>
    /// <param name="rewardLevels">The levels that give something.</param>
    /// <param name="oldTaken">So many rewards from the first on are left out once they are taken.</param>
    public static List<object> Of(SongListTabType tab, List<ConfigSongDataItem> songs, List<int> rewardLevels, int oldTaken, Func<int, bool> isTaken)
    {
        List<object> rows = [];
        if (tab == SongListTabType.CHART) rows.Add(new lblChartData(top: true));
        var rewards = 0;
        for (var i = 0; i < songs.Count; i++)
        {
            songs[i].indexSong = i + 1;
            rows.Add(songs[i]);
            if (i == 0 || tab is not (SongListTabType.NORMAL or SongListTabType.SONGS) || !rewardLevels.Contains(songs[i].levelUnlock)) continue;
            if (rewards++ >= oldTaken || !isTaken(songs[i].levelUnlock)) rows.Add(new LevelRewardDataInSongList(songs[i].levelUnlock));
        }
        if (tab == SongListTabType.CHART) rows.Add(new lblChartData(top: false));
        return rows;
    }

    /// <summary>Albums in their places, each with its songs below it while it is open. One that would leave a gap is left out.</summary>
    public static List<object> OfAlbums(IEnumerable<ConfigSongPackItem> packs)
    {
        List<ConfigSongPackItem> placed = [];
        foreach (var pack in packs)
            if (pack.position >= 1 && pack.position <= placed.Count + 1) placed.Insert(pack.position - 1, pack);
        List<object> rows = [];
        foreach (var pack in placed)
        {
            rows.Add(pack);
            if (!pack.state) continue;
            if (pack.ChildSongItems == null) pack.RefreshSongDataItems();
            rows.AddRange(pack.ChildSongItems!);
        }
        return rows;
    }

    /// <summary>The rows of a tab as the profile and the catalogue are now. The player's own songs stand above all others.</summary>
    public static List<object> Now(SongListTabType tab)
    {
        var config = ConfigManager.Instance;
        if (tab == SongListTabType.ALBUM) return OfAlbums(config.configSongPack?.GetAllPacks() ?? []);
        var (rewards, player) = (config.config_level_reward, PlayerDataService.Instance);
        var rows = Of(tab, config.configSongData?.GetSongListFilter(tab, ConfigSongData.ALL) ?? [], rewards?.GetDataLevel() ?? [],
            rewards?.GetIndexBycacheLevelItemRewardShow(player.GetPlayerData().Level) ?? 0, level => player.GetStateLevelReward(level) == RewardLevelState.Claimed);
        if (tab == SongListTabType.SONGS && LocalSong.LocalSongPackData is { } own) rows.InsertRange(0, own.isExpanded ? [own, .. own.songDataItems] : [own]);
        return rows;
    }
}

using Game.Analytics;
using Game.Config;
using Game.Profile;

namespace Game.Online;

/// <summary>The notes that quick matches bring: so many a day, and with enough of them a song opens.</summary>
public static class SongShards
{
    private const string Songs = "Chordara_SongData_shard_1";

    private static AbTestNextEvolution Options => ABTestManager.Instance.ABTestNextEvolution;

    private static SyncLocalData Kept => PlayerDataService.Instance.GetPlayerData().SyncLocalData;

    /// <summary>The songs that may still open.</summary>
    public static List<ConfigSongDataItem> Candidates
    {
        get
        {
            var owned = PlayerDataService.Instance.GetPlayerData().song_buy;
            return ConfigManager.Instance.configSongShard?.records.FindAll(song => !owned.ContainsKey(song.IdToString)) ?? [];
        }
    }

    public static void Start() => ConfigManager.Instance.ConfigSongShard ??= ShippedConfiguration.Songs(Songs);

    /// <summary>The first battle of a day counts from 0 again.</summary>
    public static void StartDay()
    {
        if (!Options.isUsingSongShard) return;
        var (kept, now) = (Kept, GlobalService.Instance.GetTimeLocal());
        if (kept.LastDate.Date < now.Date) (kept.CurrentDailyShard, kept.LastDate) = (0, now);
        kept.CurrentDailyShard = Math.Min(kept.CurrentDailyShard, Options.dailyShard);
    }

    /// <summary>Gives what a place brings.</summary>
    /// <param name="place">From 0.</param>
    /// <returns>The song that opened by it, if one did.</returns>
    public static ConfigSongDataItem? Grant(int place)
    {
        StartDay();
        var (kept, options) = (Kept, Options);
        if (kept.CurrentDailyShard >= options.dailyShard || Candidates.Count == 0) return null;
        var gain = GainOf(place, options, kept.CurrentDailyShard);
        kept.CurrentSongShard += gain;
        kept.CurrentDailyShard += gain;
        var opened = OpenSong();
        AnalyticsHelper.Instance.LogSongShardReceived(options.shardClaim, "quickmatch");
        PlayerDataService.Instance.GetPlayerData().NeedSave();
        PlayerDataService.Instance.Save();
        return opened;
    }

    /// <summary>Less where the day's most would be passed, and never below 0.</summary>
    internal static int GainOf(int place, AbTestNextEvolution options, int today) => place >= options.shardClaimPerRank.Length ? 0
        : Math.Max(0, options.shardClaimPerRank[place] - Math.Max(0, options.shardClaim + today - options.dailyShard));

    private static ConfigSongDataItem? OpenSong()
    {
        if (Options.unlockShard <= 0 || Kept.CurrentSongShard < Options.unlockShard || Candidates is not { Count: > 0 } songs) return null;
        var song = songs[Random.Shared.Next(songs.Count)];
        AnalyticsHelper.Instance.LogSongShardUnlock();
        PlayerDataService.Instance.UnlockWithShard(song);
        Kept.CurrentSongShard -= Options.unlockShard;
        return song;
    }
}

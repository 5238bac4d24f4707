using Game.Config;

namespace Game.Profile;

// What the player plays. History and counts are kept with the next save; they ask for none.
public partial class PlayerDataService
{
    private List<SongHistoryData> History => GetPlayerData().History;

    /// <summary>Notes in the history that a song begins. When it is full, the song that was not played for longest leaves it.</summary>
    public void AddSongPlayed(int songID, string troveID)
    {
        var now = (long)(GlobalService.Instance.GetCurrentServerTimeWithTimeZone() - DateTime.UnixEpoch).TotalSeconds;
        if (History.Find(song => song.IsSong(songID, troveID)) is { } known)
        {
            known.lastTimePlayed = now;
            return;
        }
        if (History.Count > PlayerDataModel.LongestHistory) History.Remove(History.MinBy(static song => song.lastTimePlayed)!);
        History.Add(new SongHistoryData(songID, troveID, now));
    }

    public PlayerSongModel? GetSongData(ConfigSongDataItem song) =>
        GetPlayerData().GetPlayerSongData(song.GetCorrectSongId(), out var data) ? data : null;

    /// <summary>How many of these songs the player has never played to an end.</summary>
    public int CountUnplayed(IEnumerable<string> songs) => songs.Count(id =>
        int.TryParse(id, out var number) && ConfigManager.Instance.configSongData?.GetSongDataItemById(number) is { } song && GetSongData(song) is not { score: >= 0 });

    public int GetTotalStarWithSongId(ConfigSongDataItem song) => GetSongData(song)?.star ?? 0;

    public void ClearSongData() => GetPlayerData().ClearPlayerSongs();

    /// <summary>The songs on which the player came furthest, without those that have all crowns.</summary>
    public List<(int id, string troveID)> GetMostProgressSong() =>
        [.. GetPlayerData().SongData.Values.Where(static song => song.star <= 5).OrderByDescending(static song => song.star).Select(static song => (song.id, song.troveId))];

    public ConfigSongDataItem? GetRandomSongUserCollected()
    {
        var songs = ConfigManager.Instance.configSongData?.GetAllSongNewCollected() ?? [];
        var song = songs.Count > 0 ? songs[Random.Shared.Next(songs.Count)] : null;
        LogV2.Log(song == null ? "song forword null" : "song forword: " + song.songName);
        return song;
    }

    /// <summary>The song of the day from the player's own list.</summary>
    public ConfigSongDataItem? GetTodaySOTD()
    {
        var profile = GetPlayerData();
        if (profile.FirstDateSOTD is not { } first) return null;

        var day = (TimeManager.Instance.GameTime.Date - first.Date).Days;
        if (profile.sotdList.GetValueOrDefault(day)?.Split('|', 2) is not [var id, var troveID]) return null;
        return ConfigManager.Instance.configSongData?.GetSongDataItemById(int.TryParse(id, out var number) ? number : 0, troveID);
    }

    public void AddSongRecommendPlayed(int v)
    {
        var played = GetPlayerData().DailyMix_ListSongPlayed;
        if (played.Contains(v)) LogV2.LogError("is added");
        else played.Add(v);
    }

    public void ClearRecommendSongPlayed() => GetPlayerData().DailyMix_ListSongPlayed = [];

    public void ClearRecommendSongPlay() => GetPlayerData().DailyMix_ListSong = [];
}

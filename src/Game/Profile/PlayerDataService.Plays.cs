using Game.Charts;
using Game.Config;
using Game.Gameplay.Scene;

namespace Game.Profile;

// What the player plays. History and counts are kept with the next save; they ask for none.
public partial class PlayerDataService
{
    private const int MostActiveTiles = 18;
    private const int MostTicks = 99;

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

    /// <summary>The score that a chart gives up to a star, when every tile is hit perfectly.</summary>
    public int GetTotalScoreAtStar(int star, IReadOnlyList<NoteData> notesData, float scale, float beginSpeed, float tileSizeY)
    {
        var perfect = ConfigManager.Instance.configs?.SCORE_PERFECT ?? 5;
        var total = 0;
        for (var i = 0; i < notesData.Count; i++)
        {
            total += perfect;
            var note = notesData[i];
            if (note.duration <= 0 || note.type is not (NoteDataType.Multi or NoteDataType.Dual_Multi or NoteDataType.Multi_Sfx or NoteDataType.Dual_Multi_Sfx)) continue;

            // A long tile is as long as the lanes scroll fast at the moment when it is made.
            var speed = notesData[i >= MostActiveTiles ? i - MostActiveTiles : i].speedBegin * beginSpeed * scale;
            total += Math.Clamp((int)MathF.Ceiling(speed * (note.durationScaleApplied / scale) / tileSizeY), 0, MostTicks);
        }
        return Math.Min(star, 6) switch { 5 => total * 2, 6 => total * 3, _ => total };
    }

    /// <summary>Gives a checkpoint to a song that was played before there were any.</summary>
    public void GenerateCheckpointForOldUser(
        IReadOnlyList<NoteData> notesData, PlayerSongModel? userSongData, ConfigSongDataItem songConfig, float scale, float beginSpeed, float tileSizeY)
    {
        if (userSongData == null || GetPlayerData().HasSongCheckpoint(userSongData.GetCorrectId())) return;

        var star = TileStartCheckPoint.ClampCheckpointToEndLoop(userSongData.star);
        if (star >= 3) GetPlayerData().SaveSongCheckpoint(userSongData.GetCorrectId(), GetTotalScoreAtStar(star, notesData, scale, beginSpeed, tileSizeY), star, false);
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

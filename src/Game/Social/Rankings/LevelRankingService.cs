using Game.Config;
using Game.Profile;

namespace Game.Social;

/// <summary>The one owner of the rankings: friends in every song, the world in a song, and the world over all songs.</summary>
/// <remarks>How the friends' ranking is put together is in LevelRankingService.Friends.cs.</remarks>
public partial class LevelRankingService : Singleton<LevelRankingService>
{
    /// <summary>Never missing; empty until the first sync.</summary>
    public AllSongRanking infoAllSong = new();

    /// <summary>The player among friends; none until the profile was read.</summary>
    public OnePlayerRankingData? playerMe;

    public GlobalRankingData? globalRankingData;

    /// <summary>The ranking of the song that is played, once it was loaded.</summary>
    public SongRankingGlobal? globalLeaderboardWithMultiplier;

    public bool fetchingGlobalLeaderboard { get; private set; }

    /// <summary>The world over all songs; null when it could not be had.</summary>
    /// <param name="isUpdateNew">Asks the server even when an answer is at hand.</param>
    public void GetGlobalRankingData(bool isUpdateNew, int limit, int skipIndex, Action<GlobalRankingData?>? callback)
    {
        if (globalRankingData != null && !isUpdateNew)
        {
            callback?.Invoke(globalRankingData);
            return;
        }
        var profile = PlayerDataService.Instance.GetPlayerData();
        CloudCall.AskSparingly<GlobalRankingData>("GetGlobalRanking", new()
        {
            ["skip_index"] = skipIndex, ["limit"] = limit, ["user_id"] = profile.facebook_id, ["total_ranking"] = profile.GetTotalCrown() * 10000L + 100,
        }, isForced: false, answer =>
        {
            if (answer is { result_code: 1 }) globalRankingData = answer;
            callback?.Invoke(answer is { result_code: 1 } ? answer : null);
        });
    }

    /// <summary>A song's world ranking; null when it could not be had.</summary>
    /// <param name="onlyOwnMultiplier">Leaves out who played with another multiplier.</param>
    public void GetSongRanking(ConfigSongDataItem song, int score, bool onlyOwnMultiplier, bool isForced, Action<SongRankingGlobal?> callback)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var function = MultiplierSystem.IsUsingMultiplier ? "GetSongLeadMult" : "GetEachSongTop100";
        CloudCall.AskSparingly<SongRankingGlobal>($"{function}|{song.GetCorrectSongId()}", new()
        {
            ["song_id"] = song.id, ["trove_id"] = song.troveID, ["level"] = profile.Level, ["user_id"] = profile.facebook_id, ["user_name"] = profile.facebook_name,
            ["score"] = score, ["country"] = GeoLocationManager.GetCountryCode(), ["multiplier"] = MultiplierSystem.CurrentMultiplier, ["byCurMult"] = onlyOwnMultiplier,
        }, isForced, callback);
    }

    /// <summary>Loads the ranking that the player climbs while a song plays.</summary>
    public void FetchGlobalLeaderboard(ConfigSongDataItem song, int score)
    {
        fetchingGlobalLeaderboard = true;
        GetSongRanking(song, score, onlyOwnMultiplier: false, isForced: false, answer =>
        {
            fetchingGlobalLeaderboard = false;
            if (answer != null && song == GlobalService.Instance.CurrentSongPlay) globalLeaderboardWithMultiplier = answer;
        });
    }

    /// <summary>The player's best on a song, as rankings count it.</summary>
    public static int BestOf(ConfigSongDataItem song) =>
        PlayerDataService.Instance.GetSongData(song)?.GetBestScore() ?? 0;

    /// <summary>A song was chosen: its ranking is not that of the last one.</summary>
    internal void PrepareBoard(ConfigSongDataItem? song)
    {
        globalLeaderboardWithMultiplier = null;
        if (song != null && PlayerSignIn.IsMet) FetchGlobalLeaderboard(song, BestOf(song));
    }
}

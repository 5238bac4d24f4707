using Game.Config;
using Game.Social;
using Stage.Storage;

namespace Game.Profile;

// How often songs were started, and what is told of best scores and ranks.
public partial class GlobalService
{
    public List<ModelSongPlayed> listModelSongPlayed = [];

    public int GetSongStartUniqueNormal() => Count(ProfileKeys.UniqueNormal, true);

    public int GetSongStartUniqueSpecial() => Count(ProfileKeys.UniqueSpecial, true);

    public int GetSongStartUnique(bool addOne) => Count(ProfileKeys.Unique, addOne);

    public int GetSongStartUniqueRecommend(bool addOne) => Count(ProfileKeys.UniqueRecommend, addOne);

    /// <summary>How many songs were ever started; counts one more first when asked to.</summary>
    public int GetSongStartTotal(bool addOne) => Count(ProfileKeys.SongStarts, addOne);

    public int GetTotalShowPopupSuggestOnline() => Count(ProfileKeys.SuggestOnline, false);

    public void SetTotalShowPopupSuggestOnline() => Count(ProfileKeys.SuggestOnline, true);

    /// <summary>How often the song was played in this run. Each call counts a play, but not from the results.</summary>
    public int GetSongPlayedCount_ID(int id, bool isResultScreen)
    {
        if (listModelSongPlayed.Find(song => song.idSong == id) is not { } known)
        {
            listModelSongPlayed.Add(new ModelSongPlayed { idSong = id, playedCount = 1 });
            return 1;
        }
        return isResultScreen ? known.playedCount : ++known.playedCount;
    }

    public int GetSongsPlayedInDay()
    {
        var stored = Preferences.GetInt(ProfileKeys.SongsPlayedInDay);
        if (stored / 1000 == Day) return stored % 1000;
        Preferences.SetInt(ProfileKeys.SongsPlayedInDay, Day * 1000);
        return 0;
    }

    public void AddSongPlayedInDay() => Preferences.SetInt(ProfileKeys.SongsPlayedInDay, Day * 1000 + GetSongsPlayedInDay() + 1);

    /// <summary>Sends a new best score to the song's ranking. Nobody waits for the answer.</summary>
    public void UpdateBestScore(int songid, string troveID, int score)
    {
        if (score < 1 || !PlayerDataService.IsInstanceValid() || !PlayerDataService.Instance.IsLoginedFacebook()) return;

        var profile = PlayerDataService.Instance.GetPlayerData();
        var record = profile.SongData.GetValueOrDefault(songid > 0 ? songid.ToString() : troveID);
        var row = new UserGlobalBySong
        {
            facebook_id = profile.facebook_id,
            facebook_name = profile.facebook_name,
            level = profile.Level,
            score = score,
            country = GeoLocationManager.CountryCode?.countryCode,
        };
        _ = ParseCloudClient.Instance.CallCloudFunctionAsync<Dictionary<string, object?>>("SongScoreUpdate", new Dictionary<string, object?>
        {
            ["song_id"] = songid,
            ["trove_id"] = troveID,
            ["multiplier"] = MultiplierSystem.CurrentMultiplier,
            ["usingMult"] = MultiplierSystem.IsUsingMultiplier,
            ["star"] = Math.Clamp(record?.star ?? 0, 0, 3),
            ["crown"] = Math.Clamp(record?.crown ?? 0, 0, 3),
            ["profile"] = JsonMapper.Write(row),
        });
    }

    /// <summary>A rank as a number while it is a good one, then as a share of all players.</summary>
    public string InterpolateRankToString(int rank)
    {
        if (rank <= 200) return rank.ToString();

        var percent = rank switch
        {
            <= 1100 => Between(1000, 1100, 0, 10),
            <= 1500 => Between(1100, 1500, 10, 25),
            <= 2000 => Between(1500, 2000, 25, 50),
            <= 8000 => Between(2000, 8000, 50, 95),
            _ => 95,
        };
        return $"TOP {Math.Max(1, percent)}%";

        int Between(int from, int to, int low, int high) => low + (rank - from) * (high - low) / (to - from);
    }

    /// <summary>The copies agree in what a player would miss.</summary>
    public bool isDataSame(PlayerDataModel local, PlayerDataModel server) =>
        local.Coin == server.Coin && local.Ruby == server.Ruby && local.GetTotalCrown() == server.GetTotalCrown() && local.GetTotalStar() == server.GetTotalStar();

    /// <summary>Today as one number: the year, then three digits for the day in it.</summary>
    private int Day
    {
        get
        {
            var now = GetTimeLocal();
            return now.Year * 1000 + now.DayOfYear;
        }
    }

    private static int Count(string key, bool addOne)
    {
        var count = Preferences.GetInt(key);
        if (addOne) Preferences.SetInt(key, ++count);
        return count;
    }
}

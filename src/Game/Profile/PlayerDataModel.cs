using Game.Config;

namespace Game.Profile;

/// <summary>The player's profile: one record that is also the form of the saved file, a key a public field.</summary>
public partial class PlayerDataModel
{
    public string? huntingWord;
    public List<string>? huntedLetters;
    public int countCycleWordHunt = -1;
    public List<int>? claimedWordHunts;
    public bool isQuestTutDone;
    public int multiplier;
    public List<string> favorite = [];
    public List<string> favoriteKid = [];
    public int kidModeAvatarId;
    public string kidProfileName = "";
    public string device_id = "";
    public string facebook_id = "";
    public string facebook_name = "";
    public string? last_song_played_id_new;
    public int coin;
    public int level = 1;
    public int ruby;
    public int online_win;
    public int online_lose;
    public Dictionary<string, PlayerSongModel>? new_song_data;
    public Dictionary<string, PlayerSongModel>? song_data_kid;
    public Dictionary<string, CheckpointDataModel> songCheckpointsMap = [];
    public Dictionary<string, CheckpointDataModel> songCheckpointsMapKid = [];
    public int elo_system;
    public Dictionary<string, long> song_buy = [];
    public Dictionary<string, long> songpack_buy = [];
    public List<int>? level_reward_claimed;
    public bool is_need_save;
    public bool is_need_sync;
    public int levelNew = 1;
    public string country = "";
    public string username = "";
    public string avatarId = "";
    public int xp;

    private static bool KidMode => ABTestManager.Instance.IsInKidMode;

    public int Coin { get => coin; set => Change(ref coin, value); }

    public int Ruby { get => ruby; set => Change(ref ruby, value); }

    public int Level { get => level; set => Change(ref level, value); }

    /// <summary>Progress by song key, of the normal game or of kid mode.</summary>
    public Dictionary<string, PlayerSongModel> SongData => KidMode ? song_data_kid ??= [] : new_song_data ??= [];

    public int PlayerSongCount => SongData.Count;

    private Dictionary<string, CheckpointDataModel> Checkpoints => KidMode ? songCheckpointsMapKid : songCheckpointsMap;

    /// <summary>The last song played: its catalogue id and its content id.</summary>
    public (int id, string troveID)? LastSongPlayNewID
    {
        get => last_song_played_id_new?.Split('|') is [var id, var trove] && int.TryParse(id, out var number) ? (number, trove) : null;
        set => last_song_played_id_new = value is { } song ? $"{song.id}|{song.troveID}" : "";
    }

    /// <summary>Marks a change that must be saved and reach the cloud.</summary>
    public void NeedSave() => is_need_save = is_need_sync = true;

    /// <summary>Marks a change that only this device keeps.</summary>
    public void NeedSaveOnly() => is_need_save = true;

    public bool GetPlayerSongData(string idSong, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out PlayerSongModel? data) =>
        SongData.TryGetValue(idSong, out data);

    public bool GetPlayerSongData(int id, string troveId, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out PlayerSongModel? data) =>
        GetPlayerSongData(id > 0 ? id.ToString() : troveId, out data);

    public void SetSongData(string id, PlayerSongModel model) => SongData[id] = model;

    public bool SongPlayed(string idsong) => GetPlayerSongData(idsong, out var data) && data.score >= 0;

    /// <summary>Records a result; true when it was better in anything. The score is the one shown, multiplier included.</summary>
    public bool UpdateSongDataScore(int id, int crown, int star, int score, bool isWatchRewarded, string troveId)
    {
        var key = id >= 1 ? id.ToString() : troveId;
        var plain = score / Math.Max(1, MultiplierSystem.TotalMultiplier);
        if (!GetPlayerSongData(key, out var song))
        {
            SetSongData(key, new PlayerSongModel(id, crown, star, plain, score, isWatchRewarded, troveId));
            NeedSave();
            return true;
        }

        song.isWatchRewarded = isWatchRewarded;
        var better = plain > song.score || score > song.scoreMult || star > song.star || crown > song.crown;
        if (!better) return false;
        song.score = Math.Max(song.score, plain);
        song.scoreMult = Math.Max(song.scoreMult, score);
        song.star = Math.Max(song.star, star);
        song.crown = Math.Max(song.crown, crown);
        NeedSave();
        return true;
    }

    public CheckpointDataModel? GetSongCheckpoint(string songId) => Checkpoints.GetValueOrDefault(songId);

    /// <summary>Keeps the best checkpoint of a song: more stars, or a higher score at the same star.</summary>
    public void SaveSongCheckpoint(string songId, int score, int star, bool force)
    {
        var known = GetSongCheckpoint(songId);
        if (!force && known != null && (star < known.star || (star == known.star && score <= known.score))) return;
        Checkpoints[songId] = new CheckpointDataModel(songId, score, star);
        NeedSaveOnly();
    }

    /// <summary>The favourites of the current mode; callers may change the list.</summary>
    public List<string> GetListIdSongFavourite() => KidMode ? favoriteKid : favorite;

    public bool IsFavorite(string songid) => GetListIdSongFavourite().Contains(songid);

    public int GetTotalStar() => SongData.Values.Sum(static song => Math.Clamp(song.star, 0, 3));

    public int GetTotalCrown() => SongData.Values.Sum(static song => Math.Clamp(song.crown, 0, 3));

    private void Change(ref int field, int value)
    {
        if (field == value) return;
        field = value;
        NeedSave();
    }
}

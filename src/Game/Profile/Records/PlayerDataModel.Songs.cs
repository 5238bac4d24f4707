using System.Diagnostics.CodeAnalysis;
using Game.Config;

namespace Game.Profile;

// Progress on songs. The normal game and kid mode each have their own; these always mean that of the current mode.
public partial class PlayerDataModel
{
    private bool hasSweptOldSongs;

    private static bool KidMode => ABTestManager.Instance.IsInKidMode;

    /// <summary>Progress by song key.</summary>
    public Dictionary<string, PlayerSongModel> SongData
    {
        get
        {
            if (KidMode) return song_data_kid ??= [];
            if (new_song_data == null)
            {
                new_song_data = [];
                foreach (var song in song_data ?? []) new_song_data[song.Key] = song.Value;
            }
            song_data = null;
            return new_song_data;
        }
    }

    public int PlayerSongCount => SongData.Count;

    public List<PlayerSongModel> PlayerSongs => [.. SongData.Values];

    /// <summary>The last song played: its catalogue id and its content id. Never marks.</summary>
    public (int id, string troveID)? LastSongPlayNewID
    {
        get
        {
            if (!string.IsNullOrWhiteSpace(last_song_played_id_new))
                return last_song_played_id_new.Split('|', 2) is [var first, var trove] && int.TryParse(first, out var number) ? (number, trove) : null;
            if (!int.TryParse(last_song_played_id, out var id)) return null;
            return (id, ConfigManager.Instance.configSongData?.GetSongDataItemById(id)?.troveID ?? "");
        }
        set => last_song_played_id_new = value is { } song ? $"{song.id}|{song.troveID}" : "";
    }

    public bool GetPlayerSongData(int id, string troveId, [NotNullWhen(true)] out PlayerSongModel? data) =>
        GetPlayerSongData(Key(id, troveId), out data);

    public bool GetPlayerSongData(string idSong, [NotNullWhen(true)] out PlayerSongModel? data) => SongData.TryGetValue(idSong, out data);

    public void SetSongData(string id, PlayerSongModel model) => SongData[id] = model;

    /// <summary>Forgets the progress of the normal game.</summary>
    public void ClearPlayerSongs() => new_song_data?.Clear();

    public bool SongPlayed(string idsong) => GetPlayerSongData(idsong, out var data) && data.score >= 0;

    /// <summary>Records a result; true when it was better in anything. The score is the one shown, multiplier included.</summary>
    public bool UpdateSongDataScore(int id, int crown, int star, int score, bool isWatchRewarded, string troveId)
    {
        var key = Key(id, troveId);
        var multiplied = MultiplierSystem.TotalMultiplier;
        var plain = multiplied == 0 ? 0 : score / multiplied;
        var changed = false;
        var news = new SongImprovement(key, 0, 0, 0);
        if (!GetPlayerSongData(key, out var song))
        {
            SetSongData(key, song = new PlayerSongModel(id, crown, star, plain, score, isWatchRewarded, troveId));
            changed = true;
            news = new SongImprovement(key, 0, star, crown);
        }

        var best = MultiplierSystem.IsUsingMultiplier ? song.scoreMult : song.score;
        if (best < score)
        {
            news = news with { Points = score - best };
            if (Today <= UserFirstPlayDate.Date) first_score += score - best;
            if (song.score > score)
            {
                song.scoreMult = song.score;
            }
            else
            {
                song.score = Math.Max(song.score, plain);
                song.scoreMult = score;
            }
            changed = true;
        }
        if (star > song.star)
        {
            news = news with { Stars = star - song.star };
            song.star = star;
            changed = true;
        }
        if (crown > song.crown || isWatchRewarded != song.isWatchRewarded)
        {
            news = news with { Crowns = Math.Max(news.Crowns, crown - song.crown) };
            song.crown = Math.Max(song.crown, crown);
            song.isWatchRewarded = isWatchRewarded;
            changed = true;
        }

        if (changed) NeedSave();
        if (news is not { Points: 0, Stars: 0, Crowns: 0 }) ProfileChanges.Tell(news);
        return changed;
    }

    public void UpdateNumAdsCheckPoint(string id, int num)
    {
        if (!GetPlayerSongData(id, out var song)) return;
        song.numAdsCheckPoint = num;
        NeedSave();
    }

    /// <summary>Notes how a song was unlocked, played or not.</summary>
    public void SetUnlockMethod(ConfigSongDataItem? song, UNLOCK_METHOD method)
    {
        if (song == null) return;
        if (!GetPlayerSongData(song.GetCorrectSongId(), out var data))
            SetSongData(song.GetCorrectSongId(), data = new PlayerSongModel(song.id, 0, 0, -1, 0, false, song.troveID));
        data.unlockMethod = method;
        NeedSave();
    }

    /// <summary>
    /// Forgets songs that left the catalogue, once a run and only where the configuration asks for it. Songs of other
    /// countries, and those that only the content service has, were never part of it and stay.
    /// </summary>
    public void CheckRemoveOldSong()
    {
        if (hasSweptOldSongs || ConfigManager.Instance is not { configs.ENABLE_REMOVE_OLDSONGS: true, configSongData.count: > 0 } config) return;
        hasSweptOldSongs = true;

        var known = config.configSongData.GetAllIdSongs().ToHashSet();
        known.UnionWith(config.listSongsofOtherCountry.ConvertAll(static song => song.GetCorrectSongId()));
        foreach (var (key, song) in SongData)
        {
            if (song.id < 1 || known.Contains(song.GetCorrectId())) continue;
            SongData.Remove(key);
            NeedSave();
        }
    }

    /// <summary>Nothing follows from it today.</summary>
    public void OnSongDataChanged()
    {
    }

    private static string Key(int id, string troveId) => id >= 1 ? id.ToString() : troveId;
}

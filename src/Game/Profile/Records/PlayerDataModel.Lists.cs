using Game.Config;

namespace Game.Profile;

// Checkpoints, favourites and the play history, each of the current mode.
public partial class PlayerDataModel
{
    internal const int LongestHistory = 120;

    private Dictionary<string, CheckpointDataModel> Checkpoints => KidMode ? songCheckpointsMapKid : songCheckpointsMap;

    /// <summary>The songs played, as they are stored: in no order.</summary>
    internal List<SongHistoryData> History => KidMode ? listSongPlayedKid : listSongPlayed;

    /// <summary>The songs played, the latest first.</summary>
    public List<SongHistoryData> ListSongPlayed
    {
        get
        {
            return ListSongPlayed = [.. History.OrderByDescending(static song => song.lastTimePlayed).Take(LongestHistory)];
        }
        set
        {
            if (KidMode) listSongPlayedKid = value;
            else listSongPlayed = value;
        }
    }

    public CheckpointDataModel? GetSongCheckpoint(string songId) => Checkpoints.GetValueOrDefault(songId);

    public bool HasSongCheckpoint(string songId) => Checkpoints.ContainsKey(songId);

    /// <summary>Keeps the best checkpoint of a song: more stars, or a higher score at the same star. Forced, the last one.</summary>
    public void SaveSongCheckpoint(string songId, int score, int star, bool force)
    {
        if (GetSongCheckpoint(songId) is not { } known)
        {
            Checkpoints[songId] = new CheckpointDataModel(songId, score, star);
        }
        else if (force || star > known.star || (star == known.star && score > known.score))
        {
            known.star = star;
            known.score = score;
        }
        else
        {
            return;
        }
        NeedSaveOnly();
    }

    /// <summary>The favourites themselves: callers may change the list.</summary>
    public List<string> GetListIdSongFavourite() => KidMode ? favoriteKid : favorite;

    public bool IsFavorite(string songid) => GetListIdSongFavourite()?.Contains(songid) ?? false;

    /// <summary>Adds a song to the favourites or takes it out; true only when it was added.</summary>
    public bool SetFavorite(ConfigSongDataItem? song, bool isTrue, string from)
    {
        if (song == null) return false;

        var key = song.GetCorrectSongId();
        var isAdded = isTrue && !IsFavorite(key);
        if (isAdded) GetListIdSongFavourite().Add(key);
        if (isAdded || (!isTrue && GetListIdSongFavourite().Remove(key)))
        {
            Usage.Report(isAdded ? "Favorite_chose" : "Favorite_remove", "from", from, "song", song.songName);
            MessageBus.Annouce(MessageBusType.FavoriteChanged);
        }
        NeedSave();
        if (isAdded) ProfileChanges.TellFavourite(key);
        return isAdded;
    }
}

using Game.Ads;
using Game.Config;
using Game.Kit;
using Game.Profile;

namespace Game.Ui.Songs;

// Which songs are open, and how the others open.
public partial class SongCardUGUI
{
    /// <summary>Opens for watched videos.</summary>
    internal const int ByVideo = -1;

    /// <summary>Whether the player may play the song: the one answer for all lists and the map.</summary>
    public static bool checkSongUnlock(ConfigSongDataItem model)
    {
        if (model is { IsSongRecommend: true, IsSetFreeUnlock: true } || GlobalService.Instance.IsSongOfTheDay(model.troveID, model.id)) return true;
        var player = PlayerDataService.Instance;
        if (player.IsSongPurchased(model)) return true;
        if (model.levelUnlock == ByVideo)
            return player.GetSongData(model) is { } played && (played.IsAdReward() || played.unlockMethod > UNLOCK_METHOD.NORMAL);
        if (model.levelUnlock < ByVideo) LogV2.LogError("Undefine LevelUnlock " + model.levelUnlock);
        else if (player.GetPlayerData().Level >= model.levelUnlock) return true;
        return ConfigManager.Instance.SongSuggestionOption.isRemoveLevel();
    }

    /// <summary>Counts a watched video for the song; true when that was the last one it needs.</summary>
    internal static bool CountVideo(ConfigSongDataItem song)
    {
        var player = PlayerDataService.Instance;
        var data = player.GetPlayerData();
        var watched = data.SyncLocalData.CountVideoAdsSongUnlock.SetVideoWatched(song.id);
        if (player.GetSongData(song) == null) data.SetSongData(song.GetCorrectSongId(), new PlayerSongModel(song.id, 0, 0, -1, 0, true, song.troveID));
        player.ForceSave(true);
        if (watched == song.totalVideoUnlock) IDFAHelper.CountUnlockRWSong();
        return watched >= song.totalVideoUnlock;
    }

    /// <summary>Whether a watched video was for this song, and for the song itself.</summary>
    internal static bool IsUnlocking(ConfigSongDataItem? song) =>
        song is { id: >= 1, highlight: false } && song.id == AdHelper.Instance.songIdToUnlock.id && !GlobalService.Instance.isWatchAdSOTD;

    public void OnBtnLockAds()
    {
        PredownLoadAndCacheSongData();
        AdHelper.Instance.UnlockSongsWithVideo(model, "SongListUnlockSongWithVideo", from);
    }

    /// <summary>What opens a closed song.</summary>
    internal static Words NeedOf(ConfigSongDataItem song)
    {
        if (song.levelUnlock == ByVideo)
        {
            var watched = PlayerDataService.Instance.GetPlayerData().SyncLocalData.CountVideoAdsSongUnlock.GetVideoWatched(song.id);
            return song.totalVideoUnlock > 1 ? Words.Of("SongCard.Videos", watched, song.totalVideoUnlock) : "SongCard.Video";
        }
        var text = Localization.Get("198");
        var level = $"<b>{song.levelUnlock}</b>";
        return Words.Ready(text.Contains('-') ? text.Replace("-", level) : text + level);
    }

    /// <summary>The icon in place of the stars of a closed song; none where something else stands there.</summary>
    protected virtual string? SignOf(ConfigSongDataItem song) => song.levelUnlock == ByVideo ? VideoIcon.Name : "lock";

    private void ShowLock(ConfigSongDataItem song) => row.ShowLocked(SignOf(song), NeedOf(song));

    private void OnUnlockSongWithVideo(Message message)
    {
        if (!IsUnlocking(model)) return;
        var isPaid = CountVideo(model!);
        RefreshItemView();
        CheckCommonSongStatus();
        if (isPaid) OnSongPlay();
    }
}

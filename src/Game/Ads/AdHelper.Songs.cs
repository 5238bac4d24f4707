using Game.Config;
using Game.Core;
using Game.Profile;

namespace Game.Ads;

// Songs that open for a video.
public static partial class AdHelper
{
    private const string SongOfTheDayBanner = "sotd_banner", SpecialSong = "Special song";

    /// <summary>Offers a video; once it was watched, <see cref="MessageBusType.UnlockSongWithVideo"/> goes out with the song's id.</summary>
    public static void UnlockSongsWithVideo(ConfigSongDataItem? song, string fromScene, string placementId)
    {
        if (song == null) return;
        GlobalService.Instance.isWatchAdSOTD = placementId == SongOfTheDayBanner;
        songIdToUnlock = (song.id, song.troveID);
        if (ShowVideo == null) Logger.Info($"There is no video to watch for {song.songName} in {fromScene}.");
        ShowVideo?.Invoke(string.IsNullOrEmpty(placementId) ? SpecialSong : placementId, () =>
        {
            if (!PlayerDataService.Instance.IsSongPurchased(song)) MessageBus.Annouce(MessageBusType.UnlockSongWithVideo, song.id);
        });
    }
}

using Game.Config;
using Game.Profile;

namespace Game.Ads;

// The offers that concern a song or a look.
public partial class AdHelper
{
    private const string SongUnlocked = "Special song";

    public void TrialSongWithVideo(string songId, string fromScene) =>
        Ask(new VideoRequest(TypeReward.AbTrialSong, fromScene == "Album" ? GameConsts.PlacementId.TRIAL_ALBUMTAB : GameConsts.PlacementId.TRIAL_SONGLIST) { TrialSongId = songId });

    public void UnlockSongsWithVideo(int id, string fromScene)
    {
        if (Ask(new VideoRequest(TypeReward.UnlockSong, SongUnlocked) { SongId = id })) Remember(id, "", false);
    }

    public void UnlockSongsWithVideo(ConfigSongDataItem? song, string fromScene, string placementId)
    {
        if (song == null) return;
        if (Ask(new VideoRequest(TypeReward.UnlockSong, placementId.Length > 0 ? placementId : SongUnlocked) { SongId = song.id, Song = song }))
            Remember(song.id, song.troveID, placementId == SOTDBannerPlacement);
    }

    public void UnlockSpecialSongsWithVideo(int id, string fromScene, string placementId) =>
        Ask(new VideoRequest(TypeReward.UnlockSpecialSong, placementId) { SongId = id });

    public void WatchRewardAdsToPlayEndless(int id, string fromScene, string placementId) =>
        Ask(new VideoRequest(TypeReward.WatchRewardAdsToPlayEndless, placementId) { SongId = id });

    public void WatchRWToX2GiftBox(string fromScene, string placementId) => Ask(new VideoRequest(TypeReward.X2GiftBox, placementId));

    /// <summary>Once it was watched, <see cref="MessageBusType.UnlockSelectionThemeV2"/> goes out with the theme's name.</summary>
    public void WatchAdsSelectionThemeV2(string nameTheme, string fromScene, string placementId) =>
        Ask(new VideoRequest(TypeReward.UnlockSelectionThemeV2, placementId) { Theme = nameTheme, IsThemeOffer = true });

    private void Remember(int id, string troveID, bool isSongOfTheDay)
    {
        songIdToUnlock = (id, troveID);
        GlobalService.Instance.isWatchAdSOTD = isSongOfTheDay;
    }
}

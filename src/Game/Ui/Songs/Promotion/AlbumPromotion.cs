/*
 * Offers at most one promoted album each time PopupSessionController reports a visit. Show opens
 * the pop-up for the first album that is active, not yet marked as shown, and has reached its
 * number of songs or its level. The mark is not set here but by the pop-up, when the player goes
 * on to the album.
 */
using Game.App;
using Game.Config;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Ui.Songs;

/// <summary>Recommends albums that remote configuration promotes, when the player is in the menu and nothing else wants them.</summary>
public static class AlbumPromotion
{
    public static void Start()
    {
        PopupSessionController.Visited -= Show;
        // Removed first, so a second Start still leaves one handler.
        PopupSessionController.Visited += Show;
    }

    private static void Show()
    {
        if (!PopupSessionController.IsFreeForNews) return;
        var (songs, level) = (Preferences.GetInt(ProfileKeys.SongStarts), PlayerDataService.Instance.GetPlayerData().Level);
        // The order ranks them: if both are due, DESPACITO comes now and QUELLBROOK waits for a
        // later visit.
        foreach (var (album, isActive) in (ReadOnlySpan<(string, bool)>)
            [(PromoteAlbumHelper.DESPACITO, PromoteAlbumHelper.IsActiveDespacitoAlbum), (PromoteAlbumHelper.QUELLBROOK, PromoteAlbumHelper.IsActiveQuellbrookAlbum)])
        {
            // Both are asked, so that both have counted.
            if (!isActive || PromoteAlbumHelper.HasShownAlbum(album) || !(PromoteAlbumHelper.CheckSongStart(album, songs) | PromoteAlbumHelper.CheckLevel(album, level))) continue;
            SceneManager.Instance.OpenPopup(Scenes.VIPAlbumPromotePopup, new PromoteData(album, PromoteAlbumHelper.GetAlbumConfig(album), songs, level, () => Open(album)));
            return;
        }
    }

    private static void Open(string album) =>
        SceneTree.Find<MergeSceneUI_3>()?.Navigate(new NavigateData { mergeScene = MergeSceneType.DISCOVERY, paths = ["ALBUM", album] });
}

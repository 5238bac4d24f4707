using System.Collections;
using Game.Analytics;
using Game.Charts.OwnMusic;
using Game.Config;
using Game.Playlists;
using Game.Profile;
using Game.Services;
using Game.Ui.Menu;

namespace Game.App;

// The player's profile, and what stands on it.
public sealed partial class GameInitializer
{
    private IEnumerator StartProfile()
    {
        yield return null;
        CheckAndLogFN("FN_loading_step12");
        UpdateStepProgress();
        yield return null;
        LoadLaterTables();
        // Made first, so that the profile hears of its first change.
        var playlists = PlaylistManager.Instance;
        ConfigManager.Instance.ConfigPlaylistIcon ??= ShippedConfiguration.Table<ConfigPlaylistIcon>("Chordara_Playlist_Icon");
        var profile = PlayerDataService.Instance;
        profile.Init();
        if (profile.forceTutorial) profile.SetTutorialState(false);
        var player = profile.GetPlayerData();
        ConfigManager.Instance.configMapData?.Init();
        if (string.IsNullOrEmpty(player.appsflyer_id)) player.appsflyer_id = OutsideServices.Attribution.InstallId;
        UpdateStepProgress();
        yield return null;
        playlists.Load(player.playlists ??= []);
        if (ABTestManager.Instance.ABPlaylistForYou2) playlists.InitPersistentPlaylists();
        _ = GenreController.SortedGenre;
        UpdateStepProgress();
        yield return null;
        CheckAndLogFN("FN_loading_step13");
        if (ConfigManager.Instance.configs!.enableTapStream) AnalyticsHelper.Instance.InitializeTapStream();
        if (LazyConfigLoader.Instance.IsUsingLazyConfigLoader) LazyConfigLoader.Instance.NextLazyParseConfig += profile.BuildCacheCategoryPosition;
        else profile.BuildCacheCategoryPosition();
        UpdateStepProgress();
        yield return null;
        LogActionService.Instance.Init();
        Features.Start();
        ProfileChanges.NewDay += CheckAndLogRetention;
        UpdateStepProgress();
        yield return null;
        GlobalService.Instance.Initial();
        UpdateStepProgress();
        yield return null;
        if (LocalSong.IsActiveLocalSong) LocalSong.Init();
        FinalStep();
    }

    /// <summary>Packs, levels, rewards and the like are read while the rest of the start goes on.</summary>
    private static void LoadLaterTables()
    {
        LazyConfigLoader.Instance.NextLazyParseConfig = null;
        LazyConfigLoader.Instance.LazyDownloadAndParseConfigData();
        // The steps register with the next work of the main thread.
        Async.Call(static () => LazyConfigLoader.IsStartLazyLoading = true, 0.05f);
    }
}

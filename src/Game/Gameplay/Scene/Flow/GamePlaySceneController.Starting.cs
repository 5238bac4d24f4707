using Game.Ads;
using Game.Config;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Game.Playlists;
using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

// The tiles that start the song, and what comes before them.
public partial class GamePlaySceneController
{
    private const int StartLane = 1, CheckpointLane = 3;

    // What is offered before the first tile.
    public TrialThemesCtrl? trialCtrl;
    public ThemeShop? themeShop;

    private bool _cacheShowCheckPoint;

    public static bool InAbTestCheckPoint => ABTestManager.IsIn(ABName.AB_CHECKPOINT);

    /// <summary>Songs can be started from a saved star.</summary>
    public static bool IsShowCheckpoint => InAbTestCheckPoint && GlobalService.Instance.playmode != GAME_PLAY_MODE.ONLINE
        && ABTestManager.Instance.ABTestNextEvolution.isUsingBooster && PlaylistManager.instance is not { IsPlayingPlaylistMode: true };

    public static bool IsShowCheckPointHaveData() =>
        IsShowCheckpoint && Song is { } song && PlayerDataService.Instance.GetPlayerData().HasSongCheckpoint(song.GetCorrectSongId());

    private static bool IsMusicalized =>
        ConfigManager.Instance.configsFrb?.MusicalizationConfig.generalEnabled == true && !string.IsNullOrEmpty(Song?.musicaliztionMidi);

    /// <summary>Lays the start tiles out: those of a tile set, or the present ones again.</summary>
    public void setLaneDefault(TileSet? tileSet)
    {
        var start = tileSet?.tileStart ?? startTile;
        var saved = tileSet?.tileStartCheckPoint ?? startTileCheckPoint;
        if (tileSet == null && startTileCheckPoint != null) CreateDefaultTileCheckpoint();
        if (IsShowCheckpoint)
        {
            start?.ShowAtLane(StartLane);
            saved?.ShowAtLane(CheckpointLane);
            tileStartCheckpoint = saved;
        }
        else start?.ShowAtLane(0);
        if (!IsTutorialDone) start?.ShowHintTouch();
    }

    /// <summary>A hidden checkpoint tile comes back only if it was there before.</summary>
    public void SetVisibleStartTile(bool visible)
    {
        if (startTile != null)
        {
            startTile.Node.IsOn = visible;
            // It forgets its helping hand when it is switched off.
            if (visible && !IsTutorialDone) startTile.ShowHintTouch();
        }
        if (!tileStartCheckpoint.IsAlive()) return;
        if (tileStartCheckpoint.Node.IsOn) _cacheShowCheckPoint = true;
        tileStartCheckpoint.Node.IsOn = visible && _cacheShowCheckPoint;
    }

    private void CreateDefaultTileCheckpoint()
    {
        defaultTileStartCheckpoint ??= Templates.Create(nameof(TileStartCheckPoint)).Get<TileStartCheckPoint>();
        startTileCheckPoint ??= ExtendedGameObject.Instantiate(defaultTileStartCheckpoint!, Node);
        startTileCheckPoint.SetCam(cam);
    }

    private void StartLogicGame()
    {
        setLaneDefault(null);
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.TRIALTHEMES)
        {
            // The trial has its own answer to a loss.
            trialCtrl?.ActiveTrialTheme();
            GamePlayLoseLogic.OnGameLose -= ProgressWhenGameLose;
        }
        RegisterRewardedSong();
        ShowThemeShop();
        ShowLessons();
        ShowPerfectArea();
    }

    private static void RegisterRewardedSong()
    {
        if (Song is not { } song) return;
        var (id, troveID) = AdHelper.Instance.songIdToUnlock;
        if (PlayerDataService.Instance.GetSongData(song) is not { isWatchRewarded: true }
            && !(!string.IsNullOrWhiteSpace(song.troveID) && song.troveID == troveID) && !(song.id >= 1 && song.id == id)) return;
        PlayerDataService.Instance.GetPlayerData().UpdateSongDataScore(song.id, 0, 0, 0, true, song.troveID);
        PlayerDataService.Instance.Save();
    }

    private void ShowLessons()
    {
        var step = GlobalService.Instance.music_tut;
        if (tutImprov != null && ABTestManager.IsIn(ABName.AB_TUT_IMPROVEMENT))
        {
            if (IsTutorialDone && !(IsMusicalized && step >= 1)) return;
            SetVisibleStartTile(false);
            tutImprov.ShowTut(IsTutorialDone ? step : 0, () => SetVisibleStartTile(true));
        }
        else if (musicTut != null && IsMusicalized)
        {
            if (step <= 0 || GlobalService.Instance.isSkipCheckPointOnboarding) musicTut.Node.IsOn = false;
            else musicTut.ShowTut(step, null);
        }
    }

    private void CheckAndShowCheckpoint()
    {
        if (SkipTileEffect.Instance is { } effect) effect.Node.IsOn = false;
        if (!IsShowCheckpoint || songItem is not { } song) return;
        var player = PlayerDataService.Instance;
        if (player.GetSongData(song) is { } played)
            player.GenerateCheckpointForOldUser(notesData!, played, song, 1, coreGamePlay.speedBegin, coreGamePlay.tileSizeY);
        coreGamePlay.OnCalculateCheckpointComplete?.Invoke(player.GetPlayerData().GetSongCheckpoint(song.GetCorrectSongId()));
        if (SkipTileEffect.Instance is { } shown) shown.Node.IsOn = true;
    }

    private void OnStartFromCheckPoint(int star, int score)
    {
        startTile?.Hide();
        startTileCheckPoint?.Hide();
    }

    private void OnSkipCheckPointOnboardingTooltip(Message message) => startTileCheckPoint?.SetSortingLayer("TopLayer");
}

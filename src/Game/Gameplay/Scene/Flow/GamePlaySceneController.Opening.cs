using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Social;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Gameplay.Scene;

// The scene comes and goes.
public partial class GamePlaySceneController
{
    private const string AreaShownKey = "PREF_PERFECT_AREA_AP_ONBOARDING_SHOWN";

    // A/B tests, read as the scene opens.
    private bool abtestPredownload, isShieldTested, abtestFeverMode;
    /// <summary>The background does not follow fever.</summary>
    private bool ignoreFeverMess;
    /// <summary>With a first game in phases, the first start is that of its lesson.</summary>
    private bool ignoreFirstCb;
    /// <summary>Songs that were begun before this one.</summary>
    private int songsBefore;

    private static bool IsTutorialDone => PlayerDataService.Instance.isTutorialDone;

    public override void OnSet(object? data)
    {
        LogV2.Log($"[GamePlaySceneController] [OnSet] {data}");
        GlobalService.Instance.AddSongPlayedInDay();
        SmoothSwichScene.Show(false, 0.2f);
        SSSceneManager.Instance?.DestroyInactiveScenes(Node.Name);
        if (Song is { } song && PlayerDataService.Instance.GetSongData(song) is { scoreMult: 0 } played) played.scoreMult = played.score;
        if (SV_Root.IsInstanceValid() && SV_Root.Instance.CurrentPopup == "RewardSongPopup2") SV_Root.Instance.Close();
    }

    /// <summary>Begins to load as soon as everything in the scene is awake.</summary>
    public override void OnEnableFS()
    {
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.gameplay;
        base.OnEnableFS();
        ReadTests();
        RegisterEvents();
        ShowSong();
        BeginLoading();
    }

    protected override void Started()
    {
        ignoreFirstCb = ConfigManager.Instance.configsFrb?.TutorialFlow is { phases: true };
        ChangeLoadingSong.SetCountIndexLoadingNormal();
        ChangeLoadingSong.SetCountLoadingChangeSong();
        RememberBests();
        songsBefore = AnalyticsHelper.GetAccumulatedCount("song_ap");
        base.Started();
        if (GlobalService.Instance.IsFixedPerfectLine) ChangeSyncLineBaseOnTouch.SetPerfectAreaPosition();
    }

    protected override void Disabled()
    {
        base.Disabled();
        UnRegisterEvents();
        GlobalService.Instance.isGamePlay = false;
    }

    public override void OnKeyBack()
    {
        if (trialCtrl is { Node.IsOn: true }) trialCtrl.ReturnSongList();
        // There is no run to lose yet, and nothing to ask about.
        else if (!IsSetUp) OnClick_Home();
        else coreGamePlay.ShowQuitShield();
    }

    protected override void Noticed(AppNotice notice)
    {
        // Whoever closes the window keeps what the way out through the game would have kept.
        if (notice == AppNotice.Quitting && coreGamePlay.run.HasStarted) EndRun(coreGamePlay.run.State == RunState.Lost ? "user_failed" : "user_quit");
    }

    private void ReadTests()
    {
        abtestPredownload = ABTestManager.IsIn(ABName.AB_PREDOWNLOAD_SONG);
        isShieldTested = ABTestManager.IsIn(ABName.AB_GAMEPLAY_SHIELD_V2);
        if (FeverModeController.Variant is not { } look) return;
        abtestFeverMode = look == "on";
        ignoreFeverMess = !abtestFeverMode;
    }

    private void RegisterEvents()
    {
        GamePlayLoseLogic.OnGameLose += ProgressWhenGameLose;
        coreGamePlay.OnGameStart += OnGameStarted;
        TileStart.onBeginStartInCheckpoint += OnStartFromCheckPoint;
        StarCrownManager.onStarChange += onStarChanged;
        this.Hear(MessageBusType.FeverModeColor, OnFeverModeActivate);
        this.Hear(MessageBusType.EndGame, OnEndGame);
        this.Hear(MessageBusType.SkipCheckPointOnboardingTooltip, OnSkipCheckPointOnboardingTooltip);
        if (abtestPredownload) this.Hear(MessageBusType.DonePredownloadSong, OnPredownloadDone);
    }

    private void UnRegisterEvents()
    {
        GamePlayLoseLogic.OnGameLose -= ProgressWhenGameLose;
        coreGamePlay.OnGameStart -= OnGameStarted;
        TileStart.onBeginStartInCheckpoint -= OnStartFromCheckPoint;
        StarCrownManager.onStarChange -= onStarChanged;
    }

    /// <summary>What the results will compare this run with.</summary>
    private static void RememberBests()
    {
        var next = GlobalService.Instance;
        (next.lastHighscore, next.lastFriendRank) = (0, -1);
        if (Song is not { } song || PlayerDataService.Instance.GetSongData(song) is not { } played) return;
        next.lastHighscore = played.GetBestScore();
        if (!FacebookManager.Instance.IsLogin()) return;
        var rank = LevelRankingService.Instance;
        var place = rank.infoAllSong.GetListPlayerBySongId(song.GetCorrectSongId()).FindIndex(friend => friend.player_id == rank.playerMe?.id);
        if (place >= 0) next.lastFriendRank = place + 1;
    }

    /// <summary>Tells once, after some songs, that the line can be moved; never over a lesson, which comes with the song.</summary>
    private void ShowPerfectArea()
    {
        var tests = ABTestManager.Instance;
        if (GlobalService.Instance.music_tut > 0 || !tests.IsABPerfectLineOptimization || Preferences.GetInt(AreaShownKey) == 1
            || songsBefore < tests.abPerfectLineOptimization.numSongsToOnboardingAP) return;
        Preferences.SetInt(AreaShownKey, 1);
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate("perfect_zone_popup_shown", null);
        SV_Root.Instance.LoadPopup("PerfectAreaOnboardingPopup", new MessagePopupData());
    }
}

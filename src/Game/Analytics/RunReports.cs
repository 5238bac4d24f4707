using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Storage;

namespace Game.Analytics;

/// <summary>Reports what happens in runs.</summary>
public static class RunReports
{
    private const int AllStars = 3;

    /// <summary>Shorter runs say little about a song.</summary>
    private const float SecondsThatCount = 15;

    public static void Start()
    {
        // Events may come from any thread, but only this one can make who takes them.
        _ = AnalyticsHelper.Instance;
        ProfileChanges.GameSet += ReportBattleSong;
        ProfileChanges.NewDay += static () => AnalyticsHelper.Instance.LogNormalAnalytic("notkillapp");
        SongRun.Started += CountPlay;
        SongRun.StarWon += ReportStar;
        SongRun.Reached += ReportMoment;
        SongRun.Keeping += ReportOutcome;
        SongRun.Ended += ReportResult;
        BonusTileManager.OnTileBonus_Hit -= ReportBox;
        BonusTileManager.OnTileBonus_Hit += ReportBox;
    }

    /// <summary>Songs of battles are not chosen on a card, which would report them.</summary>
    private static void ReportBattleSong(GlobalService next)
    {
        if (next.playmode == GAME_PLAY_MODE.ONLINE) AnalyticsHelper.Instance.LogSongClick(next.CurrentSongPlay, GlobalService.BattleMode);
    }

    private static void ReportBox(TileBonus box) => AnalyticsHelper.Instance.LogNormalAnalytic("EventBox_Click");

    /// <summary>What kind of player somebody is shows in the modes that they play.</summary>
    private static void CountPlay(SongRun run)
    {
        var key = "CACHE_COUNT_PLAY_" + run.Mode switch
        {
            GAME_PLAY_MODE.ONLINE => "MULTIPLAY",
            GAME_PLAY_MODE.CHALLENGE_BEGINNER or GAME_PLAY_MODE.CHALLENGE_SKILLED or GAME_PLAY_MODE.CHALLENGE_MASTER => "CHALLENGE",
            _ => "SINGLE",
        };
        Preferences.CountUp(key);
        MyFireBaseAnalytic.Instance.SegmentUserType();
        AnalyticsHelper.Instance.AddFirebaseSegmentTimeStart();
    }

    private static void ReportStar(SongRun run)
    {
        if (run.Stars != AllStars) return;
        AnalyticsHelper.Instance.LogSongEndUnique3Starts(run.Song, ModeOf(run));
        AnalyticsHelper.Instance.LogSongEnd3Stars(run.Song, ModeOf(run));
    }

    private static void ReportMoment(SongRun run)
    {
        var (reports, engine) = (AnalyticsHelper.Instance, GamePlayCore.GetInstance(false));
        switch (run.Moment)
        {
            case RunMoment.Ready: reports.LogSongStart(run.Song, ModeOf(run)); break;
            case RunMoment.PlayedAWhile: reports.Log_Me_Start(run.Song, run.Mode == GAME_PLAY_MODE.NORMAL ? "normal" : "battle_mode"); break;
            case RunMoment.FeverOver when engine is { fever: { } fever }: reports.LogFeverEvent(fever.timeStart); break;
            case RunMoment.BonusSeen: reports.LogNormalAnalytic("freezy_start"); break;
            case RunMoment.BonusTaken: reports.LogNormalAnalytic("freezy_collect_bonustile"); break;
            case RunMoment.BonusOver: reports.LogNormalAnalytic("freezy_end"); break;
            case RunMoment.Forgiven when engine is { gamePlaySceneController: { } scene }: reports.LogEventSongReviveSafetyNet(run.Song, scene.numContinue, "normal"); break;
            case RunMoment.LessonLeft: reports.LogNormal("tutorial_exit"); break;
        }
    }

    /// <summary>The event tells the song's record as it was before.</summary>
    private static void ReportOutcome(SongRun run)
    {
        if (run.SecondsPlayed > SecondsThatCount)
            AnalyticsHelper.Instance.Log_Me_Result(run.Song, run.Score, run.TotalTiles > 0 ? 100d * run.TilesHit / run.TotalTiles : 0, 0, ModeOf(run));
    }

    /// <summary>The results come up.</summary>
    private static void ReportResult(SongRun run)
    {
        if (!run.HasStarted || PlayerDataService.Instance.forceTutorial) return;
        AnalyticsHelper.Instance.LogSongResult(run.Song, ModeOf(run));
    }

    private static string ModeOf(SongRun run) => run.Mode == GAME_PLAY_MODE.ONLINE ? "battle_mode" : "normal";
}

using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>Counts runs toward the daily quest.</summary>
public static class DailyQuestCounting
{
    private const int MostStars = 3;

    public static void Start()
    {
        ConfigManager.Instance.configDailyQuest ??= ShippedConfiguration.Table<ConfigDailyQuest>(nameof(ConfigDailyQuest));
        DailyQuestService.Instance.Init();
        GamePlayScene.Built -= ShowWhenDone;
        GamePlayScene.Built += ShowWhenDone;
        SongRun.Chosen += static _ => DailyQuestService.Instance.ResetSession();
        SongRun.Ended += static run =>
        {
            if (run.HasStarted && !PlayerDataService.Instance.forceTutorial) DailyQuestService.Instance.ReportDailyQuest(ReportOf(run), false);
        };
    }

    private static void ShowWhenDone(GamePlaySceneController scene) => DailyQuestReporter.Build(scene.hud, new Vector2(0, 6.3f)).RegisterEvents();

    private static List<ReportQuestModel> ReportOf(SongRun run)
    {
        List<ReportQuestModel> report =
        [
            new(DAILYQUEST_PARAM.PLAY_STAR, Math.Min(run.Stars, MostStars)),
            new(DAILYQUEST_PARAM.COMBO, run.LongestPerfectStreak),
            new(DAILYQUEST_PARAM.HIT_PERFECT, run.Perfect),
            new(DAILYQUEST_PARAM.SCORE, run.Score),
            new(DAILYQUEST_PARAM.STAR_SONG, run.Stars),
        ];
        if (run.Stars > 0) report.Add(new(DAILYQUEST_PARAM.FINISH_SONG, 1));
        if (DailyQuestService.Instance.GetCurrentQuest() is not { Row: { } row } task) return report;
        var song = run.Song?.GetCorrectSongId() ?? "";
        if (row.GetQuestType() == DAILYQUEST_PARAM.PLAY_SONG_STAR && row.customData == song) report.Add(new(DAILYQUEST_PARAM.PLAY_SONG_STAR, run.Stars));
        if (row.GetQuestType() == DAILYQUEST_PARAM.PLAY_SONG_DIFFERENT && run.Stars > 0 && song.Length > 0 && !task.data.Split(',').Contains(song))
        {
            task.data = task.data.Length == 0 ? song : $"{task.data},{song}";
            report.Add(new(DAILYQUEST_PARAM.PLAY_SONG_DIFFERENT, 1));
        }
        return report;
    }
}

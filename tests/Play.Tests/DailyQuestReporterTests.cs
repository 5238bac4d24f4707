/*
 * Gives the player one daily task, plays a song on autoplay and notes how many perfect hits there
 * were when the reporter announced it as done.
 */
using Game.Config;
using Game.Gameplay.Engine;
using Game.LiveOps;
using Game.Profile;
using Stage.Nodes;

namespace Game.Tests.Gameplay;

public sealed class DailyQuestReporterTests
{
    [Theory]
    [InlineData("SCORE", "COMPARE", 50, 0, 10)]
    [InlineData("HIT_PERFECT", "ADD", 10, 3, 7)]
    [InlineData("PLAY_SONG_STAR", "COMPARE", 1, 0, 7)]
    public void ReportsOnceInTheMomentTheTaskIsDone(string kind, string rule, int target, int before, int hits)
    {
        using var rig = new PlayRig();
        var task = new QuestElementModel { id = 5, value = before };
        DailyQuestService.Instance.dailyQuest = new DailyQuestModel { quest_data = [task] };
        ConfigManager.Instance.configDailyQuest = new ConfigDailyQuest();
        // Task and row belong together by id 5: the row holds kind, rule and target, the task only
        // the progress.
        ConfigManager.Instance.configDailyQuest.records.Add(new ConfigDailyQuestItem { id = 5, paramEffect = kind, typeParam = rule, paramValue = target });
        GlobalService.Instance.playmode = GAME_PLAY_MODE.DAILY_QUEST;

        var done = new List<int>();
        var reporter = new Node("Quest", rig.Engine.Node).Add<DailyQuestReporter>();
        reporter.OnQuestCompleted += _ => done.Add(Counter.pefect);
        reporter.RegisterEvents();
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(20));
        rig.PlayTo(9);
        // One entry means one report. ADD counts on from earlier progress, so 10 with 3 already
        // done needs 7 hits; the score of 50 is reached with 10 hits of 5 points.
        done.ShouldBe([hits]);
    }
}

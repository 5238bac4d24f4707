using Game.Config;
using Game.Gameplay.Engine;
using Game.LiveOps;
using Game.Profile;
using Game.Tests.Profile;

namespace Game.Tests.LiveOps;

public sealed class MissionTests : ProfileTest
{
    [Fact]
    public void Missions_add_up_stars_over_runs_and_keep_the_best_score()
    {
        Features.Start();
        Service.isTutorialDone = true;
        ABTestManager.DeveloperFeatures = true;
        Quest stars = new() { questType = QuestType.CollectStar, requirement = 10 }, score = new() { questType = QuestType.AchieveScore, requirement = 900 };
        Player.currentQuests = new QuestPack { quests = [stars, score] };

        foreach (var points in new[] { 500, 300 })
        {
            var run = SongRun.Begin(new ConfigSongDataItem { id = 7 }, GAME_PLAY_MODE.NORMAL);
            run.Start("test");
            run.Score = points;
            for (var star = 1; star <= 3; star++) run.WinStar(star);
            run.End(RunOutcome.Completed, "user_quit");
        }

        (stars.count, score.count).ShouldBe((6, 500));
    }

    public override void Dispose()
    {
        ABTestManager.DeveloperFeatures = false;
        base.Dispose();
    }
}

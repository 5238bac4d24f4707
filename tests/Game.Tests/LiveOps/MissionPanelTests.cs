using Game.App;
using Game.Config;
using Game.Core;
using Game.Kit;
using Game.LiveOps;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Stage.Nodes;

namespace Game.Tests.LiveOps;

public sealed class MissionPanelTests
{
    [Fact]
    public void A_song_that_ends_the_missions_offers_their_rewards_on_its_result()
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance.GetPlayerData();
        PlayerDataService.Instance.isTutorialDone = true;
        player.currentQuests = new QuestPack { quests = [new Quest { questType = QuestType.AchieveScore, requirement = 10, rewards = new QuestReward { type = QuestRewardType.SHIELD, quantity = 2 } }] };
        rig.Open(SceneRig.Song(1));
        QuestManager.Instance.CountQuest(QuestType.AchieveScore, 50, false);
        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        rig.Until(static () => SceneTree.Find<ResultSceneController>() != null, "the result");
        rig.Seconds(0.5);
        SceneTree.Find<ResultSceneController>()!.ShowAll();
        rig.Seconds(5);

        var shields = player.Inventory.boostShield;
        var take = SceneTree.Find<ResultQuestUI>().ShouldNotBeNull().Node.GetBelow<ActionButton>().ShouldNotBeNull().Button;
        take.Tap();
        take.Tap();
        rig.Seconds(1);
        (player.Inventory.boostShield, player.questCycle).ShouldBe((shields + 2, 1));
        SceneTree.Find<ResultQuestUI>().ShouldBeNull();
    }
}

using Game.Config;
using Game.Ui.Menu;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>Marks the way to the quests on the map when a reward waits there.</summary>
public static class QuestMarker
{
    public static void Start()
    {
        PopupSessionController.Visited -= Mark;
        PopupSessionController.Visited += Mark;
        foreach (var kind in new[] { MessageBusType.UpdateQuest, MessageBusType.OnClaimQuest, MessageBusType.ClaimWordHunt })
            MessageBus.Instance.Subscribe(kind, static _ => Count());
    }

    private static void Mark()
    {
        Count();
        NotifiControll.Mark(SceneTree.FindNode(nameof(MergeSceneType.QUEST)), NotificationType.quest_popular);
    }

    private static void Count()
    {
        var tasks = DailyQuestService.Instance.GetDailyQuest()?.quest_data.Count(static task => task.status == DailyQuestStatus.Finished) ?? 0;
        var missions = QuestManager.IsActive && QuestManager.Instance.ListPlayerQuests is { IsCompleted: true } ? 1 : 0;
        var word = WordHuntManager.instance?.IsRewardClaimable() == true || WordHuntManager.IsSongWaiting ? 1 : 0;
        NotificationsManager.Instance.SetNotifi(NotificationType.quest_popular, tasks + missions + word);
    }
}

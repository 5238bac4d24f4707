using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>Counts what the player does toward the current missions.</summary>
public partial class QuestManager : Singleton<QuestManager>
{
    /// <summary>Something came on since the result screen last showed the missions.</summary>
    public bool isChanged;

    private static bool IsActive => ABTestManager.Instance is { IsInKidMode: false, ABTestNextEvolution.isUsingMission: true }
        && PlayerDataService.Instance.isTutorialDone;

    private static List<Quest> Quests => PlayerDataService.Instance.GetPlayerData().currentQuests?.quests ?? [];

    /// <summary>Adds the amount to the missions of that type or, not incremental, raises them to it.</summary>
    public void CountQuest(QuestType questType, float amount, bool increamental)
    {
        if (!IsActive) return;

        foreach (var quest in Quests)
        {
            if (quest.questType == questType) isChanged |= increamental ? quest.Count(amount) : quest.Set(amount);
        }
        PlayerDataService.Instance.GetPlayerData().NeedSave();
        PlayerDataService.Instance.Save();
        MessageBus.Annouce(MessageBusType.UpdateQuest);
    }

    /// <summary>Counts a song that starts toward the mission that asks for its artist.</summary>
    public void CheckQuestForArtist(string artistId)
    {
        if (!IsActive) return;

        if (Quests.Find(quest => quest.questType == QuestType.HaveSongsInArtistAlbum && artistId.Contains(quest.valueForQuest)) is { } mission)
            isChanged |= mission.Count(1);
        MessageBus.Annouce(MessageBusType.UpdateQuest);
    }
}

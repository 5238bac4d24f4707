using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>Holds the missions that the player works on, and counts what he does toward them.</summary>
public partial class QuestManager : Singleton<QuestManager>
{
    /// <summary>Something came on since the result screen last showed the missions.</summary>
    public bool isChanged;

    public static bool IsActive => ABTestManager.Instance is { IsInKidMode: false, ABTestNextEvolution.isUsingMission: true }
        && PlayerDataService.Instance.isTutorialDone;

    public QuestPack? ListPlayerQuests => Player.currentQuests;

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    private List<Quest> Quests => ListPlayerQuests?.quests ?? [];

    /// <summary>Gives the player missions if there are none, and mends those that name nobody.</summary>
    public void InitQuest()
    {
        if (!IsActive) return;
        if (Player.currentQuests == null) UpdateNewQuestPack();
        else FixQuestNull();
        MessageBus.Annouce(MessageBusType.UpdateQuest);
    }

    /// <summary>Adds the amount to the missions of that type or, not incremental, raises them to it.</summary>
    public void CountQuest(QuestType questType, float amount, bool increamental)
    {
        if (!IsActive) return;

        foreach (var quest in Quests)
        {
            if (quest.questType == questType) isChanged |= increamental ? quest.Count(amount) : quest.Set(amount);
        }
        Save();
        MessageBus.Annouce(MessageBusType.UpdateQuest);
    }

    /// <summary>Counts a song that starts toward the mission that asks for its artist. A song may name several, with commas.</summary>
    public void CheckQuestForArtist(string artistId)
    {
        if (!IsActive) return;

        var artists = artistId.Split(',', StringSplitOptions.TrimEntries);
        if (Quests.Find(quest => quest.questType == QuestType.HaveSongsInArtistAlbum && artists.Contains(quest.valueForQuest)) is { } mission)
            isChanged |= mission.Count(1);
        Save();
        MessageBus.Annouce(MessageBusType.UpdateQuest);
    }

    private static void Save()
    {
        Player.NeedSave();
        PlayerDataService.Instance.Save();
    }
}

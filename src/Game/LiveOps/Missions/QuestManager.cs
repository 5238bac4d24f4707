using System.Globalization;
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
    public void CountQuest(QuestType questType, float amount, bool increamental) =>
        Advance(quest => quest.questType == questType && (increamental ? quest.Count(amount) : quest.Set(amount)));

    /// <summary>Counts toward the missions that name this song.</summary>
    public void CountQuestOfSong(QuestType questType, string songId) =>
        Advance(quest => quest.questType == questType && quest.valueForQuest == songId && quest.Count(1));

    /// <summary>Counts a day toward the missions that ask for several, once however often it is told.</summary>
    public void CountQuestOfDay(QuestType questType, DateTime day)
    {
        var date = day.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        Advance(quest =>
        {
            if (quest.questType != questType || quest.valueForQuest == date) return false;
            quest.valueForQuest = date;
            return quest.Count(1);
        });
    }

    /// <summary>Counts a song that starts toward the mission that asks for its artist. A song may name several, with commas.</summary>
    public void CheckQuestForArtist(string artistId)
    {
        var artists = artistId.Split(',', StringSplitOptions.TrimEntries);
        var isCounted = false;
        Advance(quest => !isCounted && quest.questType == QuestType.HaveSongsInArtistAlbum && artists.Contains(quest.valueForQuest) && (isCounted = quest.Count(1)));
    }

    /// <param name="count">Whether a mission came on.</param>
    private void Advance(Func<Quest, bool> count)
    {
        if (!IsActive) return;
        var isAny = false;
        foreach (var quest in Quests) isAny |= count(quest);
        if (!isAny) return;
        isChanged = true;
        Save();
        MessageBus.Annouce(MessageBusType.UpdateQuest);
    }

    private static void Save()
    {
        Player.NeedSave();
        // A song is not to stumble over it, and saves what it brought at its end.
        if (!NotificationDeepLink.IsInMiddleOfGame()) PlayerDataService.Instance.Save();
    }
}

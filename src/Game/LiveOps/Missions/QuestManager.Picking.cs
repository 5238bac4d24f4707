using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

// The next missions: first those of the shipped table, in order, then generated ones.
public partial class QuestManager
{
    private const string Table = "quest_new";
    private const int AllStars = 3, AllCrowns = 6;

    private List<QuestPack>? questPacks;

    private List<QuestPack> QuestPacks => questPacks ??= ReadPacks(ShippedTables.Text(Table) ?? "");

    public void UpdateNewQuestPack()
    {
        Player.currentQuests = Pick();
        Save();
        MessageBus.Annouce(MessageBusType.UpdateQuest);
        MessageBus.Annouce(MessageBusType.UpdateQuestPack);
    }

    /// <summary>A line a mission: pack, kind, goal, reward and how many of it. What follows the last line's end is not read.</summary>
    internal static List<QuestPack> ReadPacks(string table)
    {
        var packs = new List<QuestPack>();
        foreach (var line in table.Split('\n')[..^1])
        {
            var cells = Array.ConvertAll(line.TrimEnd('\r').Split('\t'), int.Parse);
            if (packs.Count == 0 || packs[^1].quests[0].packId != cells[0]) packs.Add(new QuestPack());
            packs[^1].quests.Add(new Quest
            {
                packId = cells[0],
                questType = (QuestType)cells[1],
                requirement = cells[2],
                rewards = new QuestReward { type = (QuestRewardType)cells[3], quantity = cells[4] },
            });
        }
        return packs;
    }

    private QuestPack Pick()
    {
        var cycle = Player.questCycle;
        var pack = cycle < QuestPacks.Count ? QuestPacks[cycle].Clone() : GenRandomQuestPack(cycle);
        foreach (var quest in pack.quests) quest.count = 0;

        var songs = ConfigManager.Instance.configSongData?.records ?? [];
        if (First(QuestType.PlayNewSong) is { } news && news.requirement > songs.Count - Player.SongData.Count) news.questType = QuestType.ReachAny3Stars;
        if (First(QuestType.Reach3Stars) is { } stars && !Aim(stars, AllStars)) stars.questType = QuestType.Reach3Crowns;
        if (First(QuestType.Reach3Crowns) is { } crowns && !Aim(crowns, AllCrowns)) crowns.questType = QuestType.ReachAny3Crowns;
        ChooseArtists(pack);
        foreach (var quest in pack.quests) quest.requirement = Math.Max(1, quest.requirement);
        First(QuestType.Login)?.Count(1);
        return pack;

        Quest? First(QuestType type) => pack.quests.Find(quest => quest.questType == type);

        // The first song that still has stars or crowns to win.
        bool Aim(Quest quest, int level)
        {
            var song = songs.Find(it => (PlayerSong(it)?.star ?? 0) < level);
            quest.valueForQuest = song?.GetCorrectSongId() ?? "";
            return song != null;
        }
    }

    private static Profile.PlayerSongModel? PlayerSong(ConfigSongDataItem song) => Profile.PlayerDataService.Instance.GetSongData(song);

    /// <summary>Each mission for an artist gets another one. Without enough artists it asks for any song.</summary>
    private static void ChooseArtists(QuestPack pack)
    {
        ConfigArtistDiscoveryItem[] artists = [.. ConfigManager.Instance.configArtistDiscovery?.Where(HasSongs) ?? []];
        Random.Shared.Shuffle(artists);
        var next = 0;
        foreach (var quest in pack.quests.FindAll(static quest => quest.questType == QuestType.HaveSongsInArtistAlbum))
        {
            if (next < artists.Length) (quest.valueForQuest, quest.requirement) = (artists[next++].id, 1);
            else quest.questType = QuestType.PlaySong;
        }
    }

    /// <summary>Gives a saved mission without an artist one whose songs are not all played.</summary>
    private void FixQuestNull()
    {
        if (Quests.Find(static quest => quest is { questType: QuestType.HaveSongsInArtistAlbum, valueForQuest: null or "" }) is not { } broken) return;
        (string Id, int Played, int Songs)[] open = [.. from artist in ConfigManager.Instance.configArtistDiscovery
            let songs = SongsOf(artist).ToList()
            let played = songs.Count(static song => PlayerSong(song) != null)
            where played < songs.Count
            select (artist.id, played, songs.Count)];
        if (open.Length == 0)
        {
            broken.questType = QuestType.PlaySong;
            return;
        }
        var chosen = open[Random.Shared.Next(open.Length)];
        (broken.valueForQuest, broken.count, broken.requirement) = (chosen.Id, chosen.Played, Random.Shared.Next(chosen.Played + 1, chosen.Songs + 1));
    }

    private static bool HasSongs(ConfigArtistDiscoveryItem artist) => SongsOf(artist).Any();

    private static IEnumerable<ConfigSongDataItem> SongsOf(ConfigArtistDiscoveryItem artist) =>
        ConfigManager.Instance.configSongData?.records.Where(song => song.artistId == artist.id) ?? [];
}

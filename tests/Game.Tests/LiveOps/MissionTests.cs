using Game.Config;
using Game.Gameplay.Engine;
using Game.LiveOps;
using Game.Playlists;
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

    [Fact]
    public void Each_kind_of_mission_can_be_completed_by_playing()
    {
        Features.Start();
        Service.isTutorialDone = true;
        QuestType[] kinds = [QuestType.ReachAny3Stars, QuestType.ReachAny3Crowns, QuestType.Reach3Stars, QuestType.Reach3Crowns, QuestType.ReachAny3StarsInDays, QuestType.PlayHotTagSong];
        Player.currentQuests = new QuestPack { quests = [.. kinds.Select(kind => new Quest { questType = kind, requirement = 2, valueForQuest = kind is QuestType.Reach3Stars or QuestType.Reach3Crowns ? "7" : "" })] };
        for (var day = 0; day < 2; day++)
        {
            // Twice a day; a mission of days counts it once.
            foreach (var id in new[] { 7, 8 })
            {
                var run = SongRun.Begin(new ConfigSongDataItem { id = id, typeSong = "HOT" }, GAME_PLAY_MODE.NORMAL);
                run.Start("test");
                for (var star = 1; star <= 6; star++) run.WinStar(star);
                run.End(RunOutcome.Completed, "user_quit");
            }
            Player.currentQuests.quests.Select(quest => quest.count).ShouldBe(day == 0 ? [2, 2, 1, 1, 1, 2] : [2, 2, 2, 2, 2, 2]);
            Device.Ahead += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void A_song_put_into_the_favourites_counts_once()
    {
        Features.Start();
        Service.isTutorialDone = true;
        var wish = new Quest { questType = QuestType.Wishlist, requirement = 9 };
        Player.currentQuests = new QuestPack { quests = [wish] };
        var playlists = PlaylistManager.Instance;
        playlists.SetFavorites([], true);

        foreach (var song in new[] { "first", "first", "second" }) playlists.AddSongToPlaylist(playlists.Favourites!.id, song);
        foreach (var isHearted in new[] { true, true }) Player.SetFavorite(new ConfigSongDataItem { id = 7 }, isHearted, "test");

        wish.count.ShouldBe(3);
    }

    [Fact]
    public void A_complete_pack_gives_its_rewards_once_and_the_next_missions()
    {
        Service.isTutorialDone = true;
        Catalogue(new ConfigSongDataItem { id = 7, artistId = "1,12" });
        Config.configArtistDiscovery = new ConfigArtistDiscovery();
        var missions = QuestManager.Instance;
        missions.InitQuest();
        var first = Player.currentQuests!;
        missions.ClaimReward("mission");
        Player.questCycle.ShouldBe(0);

        foreach (var quest in first.quests) quest.Count(quest.requirement);
        missions.ClaimReward("mission");
        missions.ClaimReward("mission");
        (Player.questCycle, Player.Inventory.boostShield, Player.Inventory.boostCheckpoint).ShouldBe((1, 1, 1));
        Player.currentQuests.ShouldNotBeSameAs(first);

        Player.currentQuests = new QuestPack { quests = [new Quest { questType = QuestType.HaveSongsInArtistAlbum, requirement = 2, valueForQuest = "2" }] };
        missions.CheckQuestForArtist("1,12");
        Player.currentQuests.quests[0].count.ShouldBe(0);
        missions.CheckQuestForArtist("2");
        Player.currentQuests.quests[0].count.ShouldBe(1);
    }

    [Fact]
    public void No_free_song_follows_another_and_no_rewards_come_twice_in_a_row()
    {
        Service.isTutorialDone = true;
        var missions = QuestManager.Instance;
        missions.ReadTemplates();
        for (var cycle = 100; cycle < 400; cycle++)
        {
            var before = Player.currentQuests?.Rewards ?? [];
            var next = Player.currentQuests = missions.GenRandomQuestPack(cycle);
            next.quests.Select(quest => quest.questType).ShouldBeUnique();
            string Told(IEnumerable<QuestReward> rewards) => string.Join(',', rewards.Select(reward => reward.GetRewardTypeEventData()));
            Told(next.Rewards).ShouldNotBe(Told(before));
        }
    }
}

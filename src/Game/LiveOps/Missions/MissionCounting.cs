using Game.Config;
using Game.Gameplay.Engine;
using Game.Playlists;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>Counts toward the missions what happens in runs.</summary>
public static class MissionCounting
{
    private const int MostStars = 3;

    private static DateTime Today => GlobalService.Instance.GetTimeLocal();

    public static void Start()
    {
        SongRun.Started += CountArtist;
        SongRun.StarWon += CountStar;
        SongRun.Ended += CountResult;
        ProfileChanges.Song += CountHighscore;
        ProfileChanges.Favourite += static _ => Count(QuestType.Wishlist);
        PlaylistManager.Instance.OnPlaylistChanged -= CountFavourite;
        PlaylistManager.Instance.OnPlaylistChanged += CountFavourite;
        MessageBus.Instance.Subscribe(MessageBusType.OnMergeSceneOpened, CountLogin);
        MessageBus.Instance.Subscribe(MessageBusType.PlayerDataSyncFinished, static _ =>
        {
            QuestManager.Instance.InitQuest();
            // Whoever comes with a profile from elsewhere has read how missions work.
            if (QuestManager.IsActive) PlayerDataService.Instance.GetPlayerData().isQuestTutDone = true;
        });
    }

    /// <summary>The first visit to the main menu on each day.</summary>
    private static void CountLogin(Message message)
    {
        var (profile, now) = (PlayerDataService.Instance.GetPlayerData(), GlobalService.Instance.Device.GetLocalNow());
        if (new DateTimeOffset(now.Date, now.Offset).ToUnixTimeSeconds() > profile.LastLogin) Count(QuestType.Login);
        profile.LastLogin = now.ToUnixTimeSeconds();
        QuestManager.Instance.InitQuest();
    }

    private static void CountArtist(SongRun run)
    {
        if (ABTestManager.Instance.ABTestNextEvolution.isUsingMission && run.Song?.artistId is { Length: > 0 } artist)
            QuestManager.Instance.CheckQuestForArtist(artist);
    }

    private static void CountStar(SongRun run)
    {
        var song = run.Song?.GetCorrectSongId() ?? "";
        if (run.Stars > MostStars)
        {
            Count(QuestType.CollectCrown);
            if (run.Stars == MostStars + 1) Count(QuestType.PlaySongCrown);
            if (run.Stars != 2 * MostStars) return;
            Count(QuestType.ReachAny3Crowns);
            QuestManager.Instance.CountQuestOfSong(QuestType.Reach3Crowns, song);
            return;
        }
        Count(QuestType.CollectStar);
        if (run.Stars == 1) CountSong(run.Song);
        if (run.Stars != MostStars) return;
        Count(QuestType.ReachAny3Stars);
        QuestManager.Instance.CountQuestOfSong(QuestType.Reach3Stars, song);
        QuestManager.Instance.CountQuestOfDay(QuestType.ReachAny3StarsInDays, Today);
    }

    /// <summary>A song counts from its first star on.</summary>
    private static void CountSong(ConfigSongDataItem? song)
    {
        Count(QuestType.PlaySong);
        if (song?.typeSong == "HOT") Count(QuestType.PlayHotTagSong);
        if (song?.typeSong == "NEW") Count(QuestType.PlayNewTagSong);
        if (!GlobalService.Instance.isPlayingANewSong) return;
        Count(QuestType.PlayNewSong);
        QuestManager.Instance.CountQuestOfDay(QuestType.PlayNewSongInDays, Today);
    }

    private static void CountResult(SongRun run)
    {
        if (PlayerDataService.Instance.forceTutorial) return;
        QuestManager.Instance.CountQuest(QuestType.AchieveScore, run.Score, false);
        QuestManager.Instance.CountQuest(QuestType.PerfectStreak, run.LongestPerfectStreak, false);
    }

    private static void CountHighscore(SongImprovement improvement)
    {
        if (improvement.Points > 0) Count(QuestType.AchieveNewHighscore);
    }

    /// <summary>A song may also get there from the playlist's own page.</summary>
    private static void CountFavourite(PlaylistManager playlists, PlaylistEventArgs change)
    {
        if (change is { eventType: EventType.ADD_SONG, lastUpdatedPlaylist.isFavorite: true }) Count(QuestType.Wishlist);
    }

    private static void Count(QuestType type) => QuestManager.Instance.CountQuest(type, 1, true);
}

using Game.Config;
using Game.Gameplay.Engine;
using Game.Playlists;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>Counts toward the missions what happens in runs.</summary>
public static class MissionCounting
{
    private const int MostStars = 3;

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
        MessageBus.Instance.Subscribe(MessageBusType.PlayerDataSyncFinished, static _ => QuestManager.Instance.InitQuest());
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
        if (run.Stars > MostStars)
        {
            if (run.Stars == MostStars + 1) Count(QuestType.PlaySongCrown);
            Count(QuestType.CollectCrown);
            return;
        }
        Count(QuestType.CollectStar);
        if (run.Stars != 1) return;
        Count(QuestType.PlaySong);
        if (GlobalService.Instance.isPlayingANewSong) Count(QuestType.PlayNewSong);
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

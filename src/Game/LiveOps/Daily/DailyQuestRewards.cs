using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;
using Game.Results;

namespace Game.LiveOps;

/// <summary>Starts a song that helps with a task of the day, and gives what a finished task is worth.</summary>
public static class DailyQuestRewards
{
    public static void Claim(int questId)
    {
        var day = DailyQuestService.Instance;
        var diamonds = day.GetRubyReward(questId);
        if (!day.OnClaim(questId)) return;

        var player = PlayerDataService.Instance;
        player.AddRuby(diamonds);
        foreach (var level in player.GetPlayerData().AddExpLevel(day.GetExpReward(questId), false, false))
        {
            player.AddRuby(ConfigManager.Instance.configUserLevel?.records.Find(row => row.level == level)?.rewardRuby ?? 0);
            if (!ConfigManager.Instance.SongSuggestionOption.isRemoveLevel()) continue;
            AnalyticsHelper.Instance.LogLevelUp(level);
            AnalyticsHelper.Instance.LogNormalAnalytic("LevelUp_Claim", "level", level.ToString());
        }
        LogActionService.Instance.logRubyReceive(diamonds, RubyReceiveType.From_Quest);
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("dailyquest_claim", "quest_id", questId);
        MessageBus.Annouce(MessageBusType.OnClaimQuest, questId);
        GotReward.Show("items/diamond", diamonds, "DailyQuest.Done");
    }

    /// <summary>The one song that a task is about, where it names one.</summary>
    public static ConfigSongDataItem? SongOf(ConfigDailyQuestItem row) => row.GetQuestType() != DAILYQUEST_PARAM.PLAY_SONG_STAR ? null
        : ConfigManager.Instance.configSongData?.records.Find(song => song.IdToString == row.customData);

    /// <summary>Any song of the player's will do for most tasks; some name one, or ask for others than before.</summary>
    /// <param name="leave">Runs before the player is led away.</param>
    public static void Train(QuestElementModel task, Action? leave = null)
    {
        if (task.Row is not { } row || row.GetQuestType() == DAILYQUEST_PARAM.HEADPHONE) return;
        if (row.GetQuestType() == DAILYQUEST_PARAM.BATTLE_WIN)
        {
            leave?.Invoke();
            MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.ONLINE);
            return;
        }
        var songs = ConfigManager.Instance.configSongData?.GetAllSongCollected() ?? [];
        if (row.GetQuestType() == DAILYQUEST_PARAM.PLAY_SONG_STAR) songs = SongOf(row) is { } song ? [song] : [];
        if (row.GetQuestType() == DAILYQUEST_PARAM.PLAY_SONG_DIFFERENT) songs = songs.FindAll(song => !task.data.Split(',').Contains(song.GetCorrectSongId()));
        if (songs.Count == 0) return;

        leave?.Invoke();
        var chosen = songs[Random.Shared.Next(songs.Count)];
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("dailyquest_playsong", "song_id", chosen.id);
        GlobalService.Instance.SetSongToPlay(chosen, chosen.ActionPhase, GAME_PLAY_MODE.DAILY_QUEST, "dailyquest", "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
    }
}

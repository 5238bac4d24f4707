using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>A task of the daily quest. Tapping it starts a song that helps with it, or takes its reward once it is done.</summary>
public sealed class AchivementItem : Part
{
    private TaskCard card = null!;
    private QuestElementModel? qModel;
    private int m_index;

    /// <summary>Runs before a song starts.</summary>
    public Action? OnTrainingQuest { get; set; }

    protected internal override Vector2 NaturalSize => new(1000, TaskCard.Height);

    protected internal override void Lay()
    {
        card = Box.AddPart<TaskCard>();
        card.Box.Fill();
        card.OnClick(ClaimQuest);
    }

    /// <param name="index">Its place among the day's tasks, from 0.</param>
    public void ResetUI(QuestElementModel task, int index)
    {
        (qModel, m_index) = (task, index);
        if (task.Row is not { } row)
        {
            LogV2.LogError("ConfigDailyQuestItem is null with ID: " + task.id);
            return;
        }
        var isDone = task.status is DailyQuestStatus.Finished or DailyQuestStatus.Claimed;
        var (goal, reached) = row.typeShowUI == "ONE" ? (1, isDone ? 1 : 0) : (row.paramValue, isDone ? row.paramValue : task.value);
        card.Show(IconOf(row.GetQuestType()), Words.Count(row.description, row.paramValue), reached, goal, task.status).Gives("items/diamond", row.rubyReward);
        if (DailyQuestRewards.SongOf(row) is { } song) card.ShowSong(song);
    }

    public void ClaimQuest()
    {
        if (qModel is not { } task) return;
        if (task.status == DailyQuestStatus.Running) DailyQuestRewards.Train(task, OnTrainingQuest);
        if (task.status != DailyQuestStatus.Finished) return;
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("Quest_Claimed", "Quest_Claimed", m_index + 1);
        DailyQuestRewards.Claim(task.id);
    }

    private static string IconOf(DAILYQUEST_PARAM kind) => kind switch
    {
        DAILYQUEST_PARAM.PLAY_STAR or DAILYQUEST_PARAM.STAR_SONG or DAILYQUEST_PARAM.PLAY_SONG_STAR => "star",
        DAILYQUEST_PARAM.COMBO => "fire",
        DAILYQUEST_PARAM.HIT_PERFECT => "tile",
        DAILYQUEST_PARAM.SCORE => "trophy",
        DAILYQUEST_PARAM.HEADPHONE => "headphones",
        DAILYQUEST_PARAM.BATTLE_WIN => "swords",
        DAILYQUEST_PARAM.PLAY_SONG_DIFFERENT => "shuffle",
        _ => "music",
    };
}

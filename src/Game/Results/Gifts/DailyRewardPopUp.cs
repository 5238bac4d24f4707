using System.Collections;
using System.Numerics;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Results;

/// <summary>The rewards for coming back: 28 days, of which one can be taken a day.</summary>
public sealed class DailyRewardPopUp : SVView
{
    public const string TimeFormat = "{0}:{1}:{2}";

    private const int DaysAWeek = 7;

    private readonly List<DayCard> days = [];
    private ActionButton claim = null!;
    private Page page = null!;
    private Label txtTime = null!;
    private Routine? countdown;

    /// <summary>The day that is taken next, or was taken today.</summary>
    private int dayActiveReward;

    /// <summary>It came by itself.</summary>
    private bool isAuto;

    private static PlayerDataService Player => PlayerDataService.Instance;

    private static DateTime Now => GlobalService.Instance.GetTimeLocal();

    private static List<ConfigDailyRewardModel> Rewards => ConfigManager.Instance.config_daily_reward?.GetTotalReward() ?? [];

    public override void OnSet(object? data)
    {
        isAuto = data is true;
        Player.ResetDailyRewardState();
        InitUI();
        if (isAuto) Report();
    }

    /// <summary>Only now: a view that is given its data is not in sight yet, and nothing would run on it.</summary>
    public override void OnEnableFS()
    {
        base.OnEnableFS();
        ShowTimeLeft();
        Run(GoToToday());
    }

    public void OnClaimDailyRewardItem()
    {
        if (Player.GetUserDailyReward().claimed || Rewards.Find(row => row.day == dayActiveReward) is not { } reward) return;
        Player.UpdateDayClaimDailyReward(dayActiveReward);
        SceneManager.Instance.RemovePopupFlowShow(Scenes.DailyRewardPopUp);
        isAuto = false;
        OnClose();
        // Songs and what stands in for them are announced by whoever gives them.
        if (reward.coin >= 1) GotReward.Show("items/coin", reward.coin, Words.Of("Kit.Day", reward.day));
        else if (reward.diamond >= 1) GotReward.Show("items/diamond", reward.diamond, Words.Of("Kit.Day", reward.day));
    }

    protected override void Disabled()
    {
        base.Disabled();
        countdown?.Stop();
        if (isAuto) Player.GetPlayerData().ResetTimeDailyReward(Now.Ticks);
        isAuto = false;
    }

    /// <summary>What the cell of a day shows.</summary>
    internal static (string Art, int Count, DayState State) ViewOf(ConfigDailyRewardModel row, int active, bool isClaimed)
    {
        var state = row.day < active || (row.day == active && isClaimed) ? DayState.Taken : row.day == active ? DayState.Today : DayState.Later;
        var art = state == DayState.Later && !row.isHighLight ? "items/gift" : row.isSong ? "music" : row.isDiamond ? "items/diamond" : "items/coin";
        return (art, row.song + row.coin + row.diamond, state);
    }

    private void InitUI()
    {
        var record = Player.GetUserDailyReward();
        if (record.loop) ConfigManager.Instance.config_daily_reward?.RepeatBeforeSongs();
        dayActiveReward = record.currentClaimed + (record.claimed ? 0 : 1);
        for (var i = 0; i < days.Count; i++)
        {
            days[i].Node.IsOn = i < Rewards.Count;
            if (i >= Rewards.Count) continue;
            var (art, count, state) = ViewOf(Rewards[i], dayActiveReward, record.claimed);
            days[i].Show(Rewards[i].day, art, count, state);
        }
        claim.Button.Interactable = !record.claimed;
        if (IsLive) ShowTimeLeft();
    }

    private void ShowTimeLeft()
    {
        countdown?.Stop();
        countdown = Run(CountDown(Player.GetUserDailyReward()));
    }

    private IEnumerator GoToToday()
    {
        yield return Wait.EndOfFrame;
        // The first days stand in sight, with the time above them.
        if (dayActiveReward <= DaysAWeek) yield break;
        page.Content.Node.GetAbove<ScrollView>()?.Show(days[Math.Clamp(dayActiveReward - 1, 0, days.Count - 1)].Box, Header.Height, glide: false);
    }

    private IEnumerator CountDown(DailyRewardNormalUserClaimed record)
    {
        txtTime.Say(record.claimed ? Words.Of("Daily.Next", "--:--:--") : "Daily.Ready");
        if (!record.claimed) yield break;
        // Not the day after the last gift: a clock that was ahead may have taken today's long before that one.
        var target = Now.Date.AddDays(1).AddSeconds(1);
        while (target - Now is { Ticks: > 0 } left)
        {
            txtTime.Say(Words.Of("Daily.Next", string.Format(TimeFormat, ((int)left.TotalHours).ToString("00"), left.Minutes.ToString("00"), left.Seconds.ToString("00"))));
            yield return Wait.RealSeconds(1);
        }
        Player.ResetDailyRewardState();
        InitUI();
    }

    private void Report()
    {
        AnalyticsHelper.Instance.LogNormalAnalyticParamInt("Dailyreward_show", "day", dayActiveReward);
        AnalyticsHelper.Instance.LogNormalAnalytic($"Dailyreward_show_d{dayActiveReward}");
    }

    [Template(InfoPrefabs.path + nameof(Scenes.DailyRewardPopUp))]
    private static void Build(Node node) => node.Add<DailyRewardPopUp>(popup =>
    {
        var page = popup.page = Page.Build(node, "Daily.Title", popup.OnKeyBack);
        var time = page.Content.AddBox("Time");
        time.Size = new Vector2(1000, 60);
        popup.txtTime = time.AddLine("", TypeScale.Text.Centred().Number(), Palette.Ice);
        for (var week = 0; week < Math.Max(1, (Rewards.Count + DaysAWeek - 1) / DaysAWeek); week++)
        {
            var room = page.Content.AddBox("Week");
            room.Height = 564;
            popup.days.AddRange(DayCard.Week(room));
        }
        popup.claim = page.AddAnswer("Kit.Take", popup.OnClaimDailyRewardItem);
    });
}

using System.Collections;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Shows how long experience still counts twice.</summary>
public sealed class CountDownDoubleExp : Component
{
    private Label lbCountDown = null!;
    private Routine? counting;
    private bool isDaily;
    private DateTime end;

    public static CountDownDoubleExp Build(Box list)
    {
        var row = list.AddPart<Row>("DoubleExp").Show("527", "items/multiplier");
        var time = row.Box.AddBox("Time").FillRight(220, Space.InCard);
        return row.Node.Add<CountDownDoubleExp>(it => it.lbCountDown = time.AddLine("", TypeScale.Text.OnTheRight().Bold().Number(), Palette.Gold));
    }

    /// <param name="dateCache">When it began, in ticks of the server's clock.</param>
    public void ShowFirstReward(long dateCache) => Begin(false, new DateTime(dateCache).AddHours(ConfigManager.Instance.configsFrb?.timeForDoubleEXPMar1 ?? 2));

    /// <param name="dateCache">When it began, in ticks of the player's clock.</param>
    public void ShowDaily(long dateCache) => Begin(true, new DateTime(dateCache).AddMinutes(ConfigManager.Instance.configsFrb?.DailyAdOfferReward.ElementAtOrDefault(2) ?? 30));

    public TimeSpan GetCountdownType() => end - (isDaily ? GlobalService.Instance.GetTimeLocal() : GlobalService.Instance.GetCurrentUTCTime());

    /// <summary>Such as 1:5:07.</summary>
    internal static string TextOf(TimeSpan left) => $"{left.Hours}:{left.Minutes}:{left.Seconds:00}";

    protected override void Enabled()
    {
        counting?.Stop();
        counting = Run(Count());
    }

    private void Begin(bool daily, DateTime until)
    {
        (isDaily, end) = (daily, until);
        Node.IsOn = GetCountdownType() > TimeSpan.Zero;
        if (IsLive) Enabled();
    }

    private IEnumerator Count()
    {
        while (GetCountdownType() is { Ticks: > 0 } left)
        {
            lbCountDown.Text = TextOf(left);
            yield return Wait.RealSeconds(1);
        }
        Node.IsOn = false;
    }
}

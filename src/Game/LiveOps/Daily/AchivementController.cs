using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;

namespace Game.LiveOps;

/// <summary>The daily quest as a pop-up of its own, for screens from which the quest panel is out of reach.</summary>
public sealed class AchivementController : SVView
{
    private const float HeadphonesEvery = 2, BeforeReport = 0.5f;

    private readonly List<AchivementItem> rows = [];
    private Dialog dialog = null!;

    public override void OnSet(object? data) => Refresh();

    public override void OnEnableFS()
    {
        base.OnEnableFS();
        Run(WaitForHeadphones());
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.OnClaimQuest, OnClaimed);
        AnalyticsHelper.Instance.LogNormalAnalytic("dailyquest_popupshow");
    }

    protected override void Disabled()
    {
        base.Disabled();
        AnalyticsHelper.Instance.LogNormalAnalytic("dailyquest_popupclose");
    }

    private void OnClaimed(Message message) => Refresh();

    private void Refresh()
    {
        var tasks = DailyQuestService.Instance.GetDailyQuest()?.quest_data ?? [];
        while (rows.Count < tasks.Count)
        {
            var row = dialog.Content.AddPart<AchivementItem>();
            row.OnTrainingQuest = OnClose;
            rows.Add(row);
        }
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].Node.IsOn = i < tasks.Count;
            if (i < tasks.Count) rows[i].ResetUI(tasks[i], i);
        }
        dialog.Say(DailyQuestService.Instance.GetDailyQuest() is { IsClaimedAllQuest: true } ? "DailyQuest.AllDone" : "DailyQuest.Hint");
    }

    /// <summary>Plugging headphones in is a task, too.</summary>
    private IEnumerator WaitForHeadphones()
    {
        var isLate = false;
        while (!AudioDeviceDetector.Instance.HasHeadphones)
        {
            isLate = true;
            yield return Wait.RealSeconds(HeadphonesEvery);
        }
        if (isLate) yield return Wait.RealSeconds(BeforeReport);
        DailyQuestService.Instance.ReportDailyQuest([new ReportQuestModel(DAILYQUEST_PARAM.HEADPHONE, 1)], true);
        Refresh();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.DailyAchivement))]
    private static void Build(Node node) => node.Add<AchivementController>(popup => popup.dialog = Dialog.Build(node, "DailyQuest.Title", close: popup.OnClose));
}

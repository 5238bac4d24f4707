using System.Collections;
using System.Numerics;
using Game.Kit;
using Game.Profile;
using Game.Results;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>Tells on a result how far the song has brought the missions. It slides in over the edge, and away by itself.</summary>
public sealed class ResultQuestUI : Component
{
    private const float SlideSeconds = 0.5f, AwaySeconds = 0.3f, StaySeconds = 2, RowHeight = 96, HeadHeight = 92, FootHeight = 36;

    /// <summary>The counts of the missions when the song was chosen.</summary>
    private static float[] before = [];

    private readonly List<Progress> sliders = [];
    private Box panel = null!;
    private Vector2 away;
    private bool isLeaving;

    private static QuestPack? Pack => QuestManager.Instance.ListPlayerQuests;

    public static void Start()
    {
        SongRun.Chosen += static _ => before = [.. Pack?.quests.Select(static quest => quest.count) ?? []];
        ResultSceneController.Told -= ShowAtFoot;
        ResultSceneController.Told += ShowAtFoot;
    }

    /// <summary>Shows the missions when one of them has come on since they were last shown.</summary>
    /// <param name="fromTop">For a page whose foot holds what the player wants to press now.</param>
    public static void Show(Box page, bool fromTop)
    {
        if (!QuestManager.IsActive || !QuestManager.Instance.isChanged || Pack is not { quests.Count: > 0 } pack) return;
        QuestManager.Instance.isChanged = false;
        page.AddBox("Missions").Node.Add<ResultQuestUI>(it => it.Lay(pack, fromTop));
    }

    private static void ShowAtFoot(ResultSceneController result) => Show(result.answers.Above!, fromTop: false);

    private void Lay(QuestPack pack, bool fromTop)
    {
        var button = pack.IsCompleted ? ActionButton.Height + Space.BetweenRows : 0;
        panel = this.Box();
        var height = HeadHeight + pack.quests.Count * RowHeight + button + FootHeight;
        if (fromTop) panel.FillTop(height);
        else panel.FillBottom(height);
        away = new Vector2(0, fromTop ? height : -height);
        panel.Tappable(Leave);
        panel.Card();
        panel.AddBox("Title").FillTop(60, 24, Space.InPanel, Space.InPanel).AddLine("Missions.Title", TypeScale.Text.Bold());
        for (var i = 0; i < pack.quests.Count; i++)
        {
            var (quest, top) = (pack.quests[i], HeadHeight + i * RowHeight);
            panel.AddBox("Name" + i).FillTop(48, top, Space.InPanel, Space.InPanel).AddLine(Words.Ready(quest.GetName(false)), TypeScale.Small);
            var slider = panel.AddPart<Progress>("Progress" + i);
            slider.Box.FillTop(40, top + 44, Space.InPanel, Space.InPanel);
            slider.Show((int)Math.Min(i < before.Length ? before[i] : 0, quest.requirement), (int)quest.requirement);
            sliders.Add(slider);
        }
        if (pack.IsCompleted)
            panel.AddPart<ActionButton>("Take").At(Anchor.Bottom, 0, FootHeight + ActionButton.Height / 2).Show("Missions.Take", ButtonLook.Gold, "gift").OnClick(Take);
        panel.Position = away;
    }

    protected override void Started() => Run(Transition());

    private IEnumerator Transition()
    {
        panel.MoveTo(default, SlideSeconds).Ease(Ease.OutCubic).RealTime();
        yield return Wait.RealSeconds(SlideSeconds);
        var quests = Pack?.quests ?? [];
        for (var i = 0; i < Math.Min(sliders.Count, quests.Count); i++)
            sliders[i].Show((int)Math.Min(quests[i].count, quests[i].requirement), (int)quests[i].requirement);
        yield return Wait.RealSeconds(SlideSeconds + StaySeconds);
        // A reward waits to be taken.
        if (Pack is { IsCompleted: false }) Leave();
    }

    private void Take()
    {
        if (isLeaving) return;
        QuestManager.Instance.ClaimReward("result");
        Leave();
    }

    private void Leave()
    {
        if (isLeaving) return;
        isLeaving = true;
        Tween.Stop(panel);
        panel.MoveTo(away, AwaySeconds).Ease(Ease.InCubic).RealTime().OnDone(Node.Destroy);
        MessageBus.Annouce(MessageBusType.DoneShowQuestPopup);
    }
}

using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>The day's quest and, below it, the missions, with the gift for all of them.</summary>
public sealed class QuestList : Component
{
    private readonly List<AchivementItem> daily = [];
    private readonly List<TaskCard> missions = [];
    private CrossPromoCard party = null!;
    private Box taskStack = null!, missionStack = null!, missionList = null!;
    private Label rest = null!;
    private ActionButton gift = null!;

    private DateTime shownDay;

    private static DailyQuestService Day => DailyQuestService.Instance;

    private static DateTime Today => GlobalService.Instance.GetTimeLocal().Date;

    public void Refresh()
    {
        shownDay = Today;
        party.Refresh();
        var tasks = Day.GetDailyQuest()?.quest_data ?? [];
        Fit(daily, tasks.Count, taskStack);
        for (var i = 0; i < tasks.Count; i++) daily[i].ResetUI(tasks[i], i);
        rest.Say(Day.GetDailyQuest() is { IsClaimedAllQuest: true } ? "DailyQuest.AllDone" : "DailyQuest.Hint");

        var pack = QuestManager.IsActive ? QuestManager.Instance.ListPlayerQuests : null;
        missionStack.Node.IsOn = pack != null;
        if (pack == null) return;
        Fit(missions, pack.quests.Count, missionList);
        for (var i = 0; i < pack.quests.Count; i++) ShowMission(missions[i], pack.quests[i]);
        gift.Show(pack.IsCompleted ? "Missions.Take" : Words.Of("Missions.Left", pack.quests.Count - pack.NumCompleted), pack.IsCompleted ? ButtonLook.Gold : ButtonLook.Quiet, "gift");
        gift.Button.Interactable = pack.IsCompleted;
    }

    protected override void Created()
    {
        var box = Node.Box();
        party = box.AddPart<HeroCard>("Party").Node.Add<CrossPromoCard>();
        box.AddPart<Section>().Show("DailyQuest.Title");
        taskStack = box.AddStack(Space.BetweenRows, "Daily");
        var line = box.AddBox("Rest");
        line.Height = 56;
        rest = line.AddLine("", TypeScale.Small.Centred(), Palette.QuietText);
        missionStack = box.AddStack(Space.BetweenRows, "Missions");
        missionStack.AddPart<Section>().Show("Missions.Title").Box.AddBox("Info").PlaceMiddle(Anchor.Right, -44, 0, 72, 72).AddRoundButton("info", QuestInfoPopup.Show);
        missionList = missionStack.AddStack(Space.BetweenRows, "List");
        gift = missionStack.AddPart<ActionButton>("Gift").OnClick(() =>
        {
            QuestManager.Instance.ClaimReward("mission");
            Refresh();
        });
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.UpdateQuest, OnChanged);
        this.Hear(MessageBusType.OnClaimQuest, OnChanged);
        this.Hear(MessageBusType.OnPartyStatusChange, OnChanged);
    }

    /// <summary>At midnight the new day's tasks take the place of those on the page.</summary>
    protected override void Update()
    {
        if (Today != shownDay) Refresh();
    }

    private void OnChanged(Message message) => Refresh();

    private static void Fit<T>(List<T> cards, int count, Box stack) where T : Part, new()
    {
        while (cards.Count < count) cards.Add(stack.AddPart<T>());
        for (var i = 0; i < cards.Count; i++) cards[i].Node.IsOn = i < count;
    }

    private static void ShowMission(TaskCard card, Quest quest)
    {
        card.Show(IconOf(quest.questType), Words.Ready(quest.GetName(true)), (int)quest.count, (int)quest.requirement, quest.IsCompleted() ? DailyQuestStatus.Claimed : DailyQuestStatus.Running)
            .Explain(Words.Ready(quest.GetDescription()))
            .Gives(quest.rewards.GetArt(), quest.rewards.quantity)
            .OnClick(() => Go(quest));
    }

    /// <summary>To where the mission can be done.</summary>
    private static void Go(Quest quest)
    {
        var (kind, category) = quest.questType switch
        {
            QuestType.PlayQuickMatch or QuestType.WinQuickMatch or QuestType.PlayCustomMatch => (MergeSceneType.ONLINE, "Onlinemode"),
            QuestType.HaveSongsInArtistAlbum => (MergeSceneType.DISCOVERY, "Discovery"),
            _ => (MergeSceneType.HOME, "Mainmenu"),
        };
        if (quest.questType == QuestType.HaveSongsInArtistAlbum)
            ActionSystem.ExecuteAction(JsonMapper.Write(new ActionSystemData<ANavigateData> { type = nameof(ActionType.Navigate), param = new ANavigateData { path = "DISCOVERY/ARTIST/" + ConfigManager.Instance.configArtistDiscovery?.GetArtistById(quest.valueForQuest)?.name } }));
        else
            MessageBus.Annouce(MessageBusType.SetSceneType, kind);
        AnalyticsHelper.Instance.LogQuestClick(quest.questType.ToString(), PlayerDataService.Instance.GetPlayerData().questCycle + 1, category, quest.Progress);
    }

    private static string IconOf(QuestType kind) => kind switch
    {
        QuestType.CollectCrown or QuestType.PlaySongCrown or QuestType.ReachAny3Crowns or QuestType.Reach3Crowns => "crown",
        QuestType.CollectStar or QuestType.ReachAny3Stars or QuestType.Reach3Stars or QuestType.ReachAny3StarsInDays => "star",
        QuestType.PlayQuickMatch or QuestType.WinQuickMatch or QuestType.PlayCustomMatch => "swords",
        QuestType.AchieveScore or QuestType.AchieveNewHighscore => "trophy",
        QuestType.PerfectStreak => "fire",
        QuestType.HaveSongsInArtistAlbum => "user",
        QuestType.Wishlist => "heart",
        QuestType.Login => "calendar",
        _ => "music",
    };
}

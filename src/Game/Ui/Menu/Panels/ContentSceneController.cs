using Game.App;
using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Shows one panel of the main menu at a time and slides from one to the next.</summary>
/// <remarks>
/// <para>To add a panel, write its template. The menu finds it by its name and shows the tab or button that leads to it; nothing
/// else has to be registered:</para>
/// <code>
/// [Template(GameConsts.ResourcesPath.QUEST_TAB_PREFAB)]   // "Scene/UGUI/UGUI_Quest"
/// private static void Build(Node panel)
/// {
///     var page = MenuPanel.Build(panel, MergeSceneType.QUEST, "Quests.Title");
///     page.Content.AddPart&lt;Row&gt;()...
/// }
/// </code>
/// <para>The page lies on the menu's sky, between its bars. All panels are made when the menu first opens, so keep that quick.
/// A component that implements <see cref="IPanel"/> hears when the player comes and goes, and does its first-visit work there;
/// one that implements <see cref="INavigable"/> gets deep links.</para>
/// <para>To go to a panel, announce <see cref="MessageBusType.SetSceneType"/> with its kind, or call <see cref="Navigate"/> through
/// <see cref="MergeSceneUI_3"/>.</para>
/// </remarks>
public sealed partial class ContentSceneController : Component
{
    /// <summary>Holders that come and go with the mode of play.</summary>
    public const string ONLINE = "OnlineGroup", QUEST = "QuestGroup", SHOP = "ShopGroup", PROFILE = "ProfileGroup";

    private MergeSceneType _currentSceneType;
    private Action? OnFinishInitScene;

    /// <summary>From left to right.</summary>
    public List<LayoutSceneType> listScene { get; } = [];

    public Dictionary<MergeSceneType, int> listSceneOrder { get; } = [];

    public Node Center { get; set; } = null!;

    public Node Top { get; set; } = null!;

    public Node Bot { get; set; } = null!;

    public Node Left { get; set; } = null!;

    public Node Right { get; set; } = null!;

    public int TotalSceneCount { get; private set; }

    /// <summary>Panels that have answered so far.</summary>
    public int CurrentSceneInit { get; private set; }

    /// <summary>All panels stand.</summary>
    public bool isInit { get; private set; }

    /// <summary>Something else holds the player at this panel.</summary>
    public bool stopSwitch { get; private set; }

    /// <summary>The panel in sight; setting it slides there. A panel that is not there changes nothing.</summary>
    public MergeSceneType CurrentSceneType
    {
        get => _currentSceneType;
        set
        {
            if (isInit && !listSceneOrder.ContainsKey(value))
            {
                LogV2.LogError("Fail to init current Scene Type: " + value);
                return;
            }
            var before = _currentSceneType;
            _currentSceneType = value;
            ConfigManager.Instance.CurrentSceneType = value;
            if (before == value || !isInit) return;
            MessageBus.Annouce(MessageBusType.OnChangeSceneType, value);
            SwitchSceneType(before, value);
        }
    }

    /// <param name="kind">None for the panel that was shown last.</param>
    /// <param name="onFinish">Runs when all panels stand, the first time.</param>
    public void InitSceneType(MergeSceneType kind, Action? onFinish = null)
    {
        if (isInit)
        {
            if (kind != MergeSceneType.NONE) CurrentSceneType = kind;
            PanelOf(CurrentSceneType)?.OnPanelShown();
            Uncover();
            return;
        }
        CurrentSceneType = kind == MergeSceneType.NONE ? MergeSceneType.HOME : kind;
        OnFinishInitScene = onFinish;
        TotalSceneCount = listScene.Count;
        CurrentSceneInit = 0;
        for (var i = 0; i < listScene.Count; i++) listScene[i].MyOrder = i;
        foreach (var holder in listScene.ToArray()) holder.InitPrefab(OnCompletedPrefab);
    }

    /// <summary>The holder of a panel that is there.</summary>
    public LayoutSceneType? HolderOf(MergeSceneType kind) => listScene.Find(holder => holder.mySceneType == kind && holder.isInit);

    internal IPanel? PanelOf(MergeSceneType kind) => HolderOf(kind)?.Node.GetBelow<IPanel>();

    protected override void Enabled()
    {
        this.Hear(MessageBusType.SetSceneType, OnSetSceneType);
        this.Hear(MessageBusType.ShowBattleRankingTut, OnBattleRankingTut);
        this.Hear(MessageBusType.JumpToDiscovery, OnJumpToDiscovery);
        this.Hear(MessageBusType.SwitchGameMode, OnSwitchMode);
    }

    private void OnCompletedPrefab(LayoutSceneType holder)
    {
        CurrentSceneInit++;
        if (holder.isInit) listSceneOrder[holder.mySceneType] = holder.MyOrder;
        holder.Node.IsOn = holder.isInit && IsOffered(holder);
        ShowTab(holder);
        if (CurrentSceneInit == TotalSceneCount) Finish();
    }

    private void Finish()
    {
        OnFinishInitScene?.Invoke();
        OnFinishInitScene = null;
        if (!listSceneOrder.TryGetValue(CurrentSceneType, out var order) || HolderOf(CurrentSceneType) is not { Node.IsOn: true })
        {
            LogV2.LogError("Fail to init current Scene Type: " + CurrentSceneType);
            CurrentSceneType = MergeSceneType.HOME;
            order = listSceneOrder.GetValueOrDefault(MergeSceneType.HOME);
        }
        foreach (var holder in listScene)
        {
            if (holder.isInit) holder.InitAnimStatus(order, Center, Top, Bot, Left, Right);
        }
        isInit = true;
        MessageBus.Annouce(MessageBusType.OnChangeSceneType, CurrentSceneType);
        PanelOf(CurrentSceneType)?.OnPanelShown();
        Uncover();
    }

    private void SwitchSceneType(MergeSceneType current, MergeSceneType next)
    {
        var order = listSceneOrder[next];
        HolderOf(current)?.StartAnim(order);
        HolderOf(next)!.StartAnim(order);
        PanelOf(current)?.OnPanelHidden();
        PanelOf(next)?.OnPanelShown();
        if (next == MergeSceneType.HOME) MessageBus.Annouce(MessageBusType.SwitchBackToHome);
        MessageBus.Annouce(MessageBusType.SetMainMenuState, MainMenuState.ShowBottomBar);
    }

    private void Uncover()
    {
        SmoothSwichScene.Hide(0.1f);
        RunPending();
    }

    private static void ShowTab(LayoutSceneType holder) =>
        MessageBus.Annouce(MessageBusType.SetVisibilityBotBtn, new object[] { holder.mySceneType, holder.Node.IsOn });
}

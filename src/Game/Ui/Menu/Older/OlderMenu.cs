using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Routines;

namespace Game.Ui.Menu;

/// <summary>The menus of earlier versions: a few tabs beside each other, and side screens that rise over them.</summary>
/// <remarks>Side screens are in OlderMenu.Sides.cs, what the tabs hold in OlderMenu.Template.cs. The two generations differ in how things move.</remarks>
public abstract partial class OlderMenu : TabbedMenu
{
    private const float SlideSeconds = 0.5f;

    private readonly List<ObjecSceneType> listSceneSwich = [];
    private StateSwichAnimControl state = null!;
    private TabBar tabs = null!;
    private TimerSwichBtnMenu timer = null!;
    private bool waitChange, lockSwap;

    public MergeSceneType lastTab { get; private set; } = MergeSceneType.SONGLIST;

    public MergeSceneType beforeTab { get; private set; } = MergeSceneType.SONGLIST;

    /// <param name="data">The tab to begin with; without one the last one, or the songs.</param>
    public override void OnSet(object? data)
    {
        base.OnSet(data);
        var wanted = data as MergeSceneType? ?? ConfigManager.Instance.CurrentSceneType;
        var tab = GetTabByType(wanted) == null ? MergeSceneType.SONGLIST : wanted;
        (beforeTab, OpenPanel, lastTab) = (OpenPanel == MergeSceneType.NONE ? MergeSceneType.SONGLIST : OpenPanel, tab, tab);
        state.currenSceneSwichAvtive = tab;
        Place(tab);
        Follow(tab);
        SceneManager.Instance.SetMenuState(MainMenuState.ShowAll);
        SmoothSwichScene.Show(false, 0.2f);
        if (data is MergeSceneType.SETTING or MergeSceneType.LEADERBOARD or MergeSceneType.CHALLENGE) OpenSide((MergeSceneType)data);
    }

    public override void OpenObjecScene(MergeSceneType type, object? data)
    {
        if (type == OpenPanel || waitChange || waitAnim || IsSideOpen || state.docRunning || GetTabByType(type) is not { } panel) return;
        (beforeTab, lastTab, OpenPanel) = (OpenPanel, OpenPanel, type);
        state.currenSceneSwichAvtive = type;
        MessageBus.Annouce(MessageBusType.ToggleActiveHomeBtn, type);
        SceneManager.Instance.SetMenuState(MainMenuState.ShowAll);
        Follow(type);
        if (data != null) panel.OnSet(data);
        Run(Change(type));
    }

    public void BackToBeforeTab() => OpenObjecScene(beforeTab, null);

    public ObjecSceneType? GetTabByType(MergeSceneType tab) => listSceneSwich.Find(panel => panel.type == tab);

    /// <summary>From the songs the back key leads out of the game, after a question, and from everywhere else a step back.</summary>
    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is not { M_IsBusy: false } stack || stack.GetIsLoadingShield() || SceneManager.Instance.HasPopup() || waitChange || waitAnim) return;
        if (SV_Root.IsInstanceValid() && SV_Root.Instance.HaveScreen()) SV_Root.Instance.OnKeyBack();
        else if (IsSideOpen) SideBack();
        else if (OpenPanel != MergeSceneType.SONGLIST) OpenObjecScene(MergeSceneType.SONGLIST, null);
        else
        {
            AnalyticsHelper.Instance.LogNormalAnalytic("ExitGame_Popup_Show");
            SceneManager.Instance.QuitGame();
        }
    }

    protected override void Created()
    {
        base.Created();
        GlobalService.Instance.MenuPanel = static () => Current?.OpenPanel;
        LaunchTimeTracker.Instance.LogLaunchTime();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.MenuBtnLeaderBoardClick, OnLeaderBoard);
        this.Hear(MessageBusType.LevelRankingClick, OnLevelRanking);
        this.Hear(MessageBusType.LockSwapMainMenu, OnLockSwap);
        this.Hear(MessageBusType.JumpToDiscovery, OnJumpToAlbum);
    }

    /// <summary>Puts all tabs where they belong while this one is open.</summary>
    protected abstract void Place(MergeSceneType tab);

    protected abstract void Slide(MergeSceneType from, MergeSceneType to);

    /// <summary>Gives a tab or side screen what moves it.</summary>
    protected abstract void Prepare(ObjecSceneType panel);

    /// <summary>Lets something fall out of sight, or rise again.</summary>
    protected abstract void Drop(ObjecSceneType panel, bool isDown);

    private IEnumerator Change(MergeSceneType type)
    {
        waitChange = true;
        state.activeInScene = false;
        Slide(lastTab, type);
        yield return Wait.Seconds(SlideSeconds);
        lastTab = type;
        state.activeInScene = true;
        waitChange = false;
    }

    private void Follow(MergeSceneType tab)
    {
        tabs.Mark(listSceneSwich.FindIndex(panel => panel.type == tab));
        SceneManager.Instance.SetMenuBtn(tab);
        ConfigManager.Instance.CurrentSceneType = tab;
    }

    private void OnTab(int index)
    {
        var wanted = listSceneSwich[index].type;
        if (!lockSwap && timer.StartTimer())
        {
            AudioEffectManager.Instance.PlayTabChange();
            AnalyticsHelper.Instance.LogNormalAnalytic("bottom_click", "placement", wanted switch
            {
                MergeSceneType.SOCIAL => "social", MergeSceneType.SEARCH => "search", MergeSceneType.ONLINE => "onlinemode", _ => "home",
            });
            OpenObjecScene(wanted, null);
        }
        if (OpenPanel != wanted) tabs.Mark(listSceneSwich.FindIndex(panel => panel.type == OpenPanel));
    }

    private void OnLeaderBoard(Message message) => OpenSide(MergeSceneType.LEADERBOARD);

    private void OnLevelRanking(Message message) => OpenSide(MergeSceneType.LVRANKING, message.data);

    private void OnLockSwap(Message message) => lockSwap = message.data is true;

    private void OnJumpToAlbum(Message message) => OpenObjecScene(MergeSceneType.SONGLIST, null);
}

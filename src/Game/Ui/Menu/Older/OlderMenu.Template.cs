using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

public abstract partial class OlderMenu
{
    /// <summary>Beyond the screen's sides, and above and below it.</summary>
    private const float SideMark = 1300, TopMark = 1500;

    protected Node Center { get; private set; } = null!;

    protected Node Left { get; private set; } = null!;

    protected Node Right { get; private set; } = null!;

    protected Node Top { get; private set; } = null!;

    protected Node Bottom { get; private set; } = null!;

    protected static void Build<T>(Node scene) where T : OlderMenu, new()
    {
        var top = SSRoot.Build<T>(scene);
        top.Get<T>()!.Lay(Page.Build(top).Calm().Box);
    }

    private void Lay(Box canvas)
    {
        (Center, Left, Right) = (Mark("CenterPos", 0, 0), Mark("LeftPos", -SideMark, 0), Mark("RightPos", SideMark, 0));
        (Top, Bottom) = (Mark("TopPos", 0, TopMark), Mark("BottomPos", 0, -TopMark));
        state = canvas.With<StateSwichAnimControl>();
        timer = canvas.With<TimerSwichBtnMenu>();
        var panels = canvas.AddBox("Tabs").Fill();
        AddTab(MergeSceneType.SONGLIST, panel => FillSongs(PanelPage(panel)));
        AddTab(MergeSceneType.SOCIAL, static panel => MergeScene_Aug2_Op_3_4.Build(PanelPage(panel)));
        if (Templates.Has(GameConsts.ResourcesPath.ONLINE_TAB_PREFAB)) AddTab(MergeSceneType.ONLINE, static panel => Templates.Create(GameConsts.ResourcesPath.ONLINE_TAB_PREFAB, panel.Node));
        AddTab(MergeSceneType.SEARCH, static panel => OlderSongSearch.Build(PanelPage(panel)));

        tabs = canvas.AddBox("TabBar").BecomePart<TabBar>();
        tabs.Box.FillBottom(TabBar.Height);
        foot = tabs.Box.With<MenuAnimItem>(static it => it.Away = -TabBar.Height - 20);
        tabs.Show(OnTab, [.. listSceneSwich.Select(static panel => LabelOf(panel.type))]);
        btnTop = canvas.AddBox("Home").PlaceMiddle(Anchor.TopLeft, 88, -88, 96, 96).Node;
        btnTop.Box().AddRoundButton("map", static () => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME, force: true));
        root = canvas.AddBox("Sides").Fill();

        Node Mark(string name, float x, float y) => canvas.AddBox(name).PlaceMiddle(Anchor.Middle, x, y, 0, 0).Node;

        void AddTab(MergeSceneType kind, Action<Box> fill)
        {
            var panel = panels.AddBox("Tab" + kind).Fill();
            fill(panel);
            var tab = panel.With<ObjecSceneType>(it => it.type = kind);
            listSceneSwich.Add(tab);
            Prepare(tab);
        }
    }

    /// <summary>What the first tab holds.</summary>
    protected virtual void FillSongs(Page page) => HomeSceneController.Build(page);

    private static Page PanelPage(Box panel) => Page.BuildPanel(panel.Node, default, Header.Height, TabBar.Height);

    private static (string Icon, Words Name) LabelOf(MergeSceneType kind) => kind switch
    {
        MergeSceneType.SOCIAL => ("users", "Rank.Friends"),
        MergeSceneType.ONLINE => ("swords", "Tab.Battle"),
        MergeSceneType.SEARCH => ("search", "Menu.Search"),
        _ => ("music", "Shop.Songs"),
    };

    [Template(Settings)]
    private static void BuildSettings(Node node) => node.Add<SettingSceneMerge>(panel => panel.Lay(Page.Build(node, "Settings.Title", GoBack)));
}

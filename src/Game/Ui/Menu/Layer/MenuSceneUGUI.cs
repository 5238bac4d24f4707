using System.Collections;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>
/// The menu layer over the screens: the bar with the player and what they own. After each game it is asked for again, and then
/// opens the next screen.
/// </summary>
public class MenuSceneUGUI : MenuLayer
{
    private bool readyStart;
    private MenuAnimItem? top;

    public MergeSceneType ActiveTab { get; private set; } = MergeSceneType.NONE;

    /// <summary>Slides the bar in or out. The tabs below belong to the main menu.</summary>
    public override void SetMenuState(MainMenuState nextState)
    {
        if (nextState == currentState) return;
        if (ConfigManager.Instance.SongSuggestionOption.isInAbtest && SceneManager.Instance.CurrentScene == Scenes.ResultUI)
            nextState = MainMenuState.HideTopBar;
        currentState = nextState;
        switch (nextState)
        {
            case MainMenuState.ShowTopBar or MainMenuState.ShowAll: top?.SetActive(true); break;
            case MainMenuState.HideAll or MainMenuState.HideTopBar: top?.SetActive(false); break;
            default: LogV2.Log($"The menu's bars stay as they are for {nextState}."); break;
        }
    }

    public override void SetMenuBtn(MergeSceneType type) => ActiveTab = type;

    public override void SwitchTab(MergeSceneType type) => SceneManager.Instance.OpenSceneNormal(
        Scenes.MergeSceneUI_1, type is MergeSceneType.ONLINE or MergeSceneType.SOCIAL ? type : MergeSceneType.SONGLIST);

    public override void OnSet(object? data)
    {
        if (data is Data wanted)
            Run(OpenNext(wanted));
    }

    public override void OnEnableFS() => SceneManager.Instance.RegisterMenu(this);

    protected override void Started()
    {
        base.Started();
        readyStart = true;
    }

    [SceneTemplate(nameof(Scenes.MainMenu_OP3))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<MenuSceneUGUI>(scene);
        var canvas = new Node("Canvas", root).Add<Canvas>().Node;
        var frame = canvas.AddBox("Top").FillTop(Header.Height);
        var bar = frame.AddBox("Bar").Fill().BecomePart<TopBar>();
        bar.Box.Fill();
        bar.AddChip("items/coin", 0).Add<CoinTopbar>();
        bar.AddChip("items/diamond", 0).Add<DiamondTopbar>();
        bar.Add<TopBarController>();
        frame.With<MenuAnimItem>(it => it.Away = Header.Height + 60);
        var menu = root.Get<MenuSceneUGUI>()!;
        menu.top = frame.Get<MenuAnimItem>();
        menu.top!.Place(false);
    }

    private IEnumerator OpenNext(Data wanted)
    {
        while (!readyStart)
            yield return null;
        yield return Wait.Seconds(ConfigManager.Instance.configsFrb?.TIME_WAIT_LOAD_MENU ?? 1);
        SceneManager.Instance.OpenSceneNormal(wanted.nextScene, wanted.data);
    }
}

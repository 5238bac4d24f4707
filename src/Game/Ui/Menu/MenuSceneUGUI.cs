/*
 * Opens the screen that was asked for once the layer has started and a configured wait has passed.
 * OnSet receives the request and runs OpenNext, which polls readyStart every frame until Started
 * sets it, so the request may come before or after the start. When enabled, the layer registers
 * itself with SceneManager, and it remembers the last menu state and tab it was given.
 */
using System.Collections;
using Game.App;
using Game.Config;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Ui.Menu;

/// <summary>The menu layer over the screens. It is loaded again after each game and then opens the screen that was asked for.</summary>
public partial class MenuSceneUGUI : SSController
{
    private bool readyStart;

    /// <summary>What the layer opens once it is ready.</summary>
    public sealed class Data
    {
        public Scenes nextScene { get; init; }

        public object? data { get; init; }
    }

    public MainMenuState currentState { get; private set; } = MainMenuState.None;

    public MergeSceneType ActiveTab { get; private set; } = MergeSceneType.NONE;

    public virtual void SetMenuState(MainMenuState nextState) => currentState = nextState;

    public virtual void SetMenuBtn(MergeSceneType type) => ActiveTab = type;

    public void SwitchTab(bool isSonglist) => SwitchTab(isSonglist ? MergeSceneType.SONGLIST : MergeSceneType.SOCIAL);

    /// <summary>
    /// ONLINE and SOCIAL go through as they are; a request for any other type, such as SEARCH,
    /// opens the song list.
    /// </summary>
    public virtual void SwitchTab(MergeSceneType type) => SceneManager.Instance.OpenSceneNormal(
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
    private static void Build(Node scene) => SSRoot.Build<MenuSceneUGUI>(scene);

    private IEnumerator OpenNext(Data wanted)
    {
        while (!readyStart)
            yield return null;
        // Without the remote configuration the wait is 1 second.
        yield return Wait.Seconds(ConfigManager.Instance.configsFrb?.TIME_WAIT_LOAD_MENU ?? 1);
        SceneManager.Instance.OpenSceneNormal(wanted.nextScene, wanted.data);
    }
}

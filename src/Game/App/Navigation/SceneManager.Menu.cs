using Game.Config;
using Stage.Nodes;

namespace Game.App;

// The menu layer: the bars over the screens.
public sealed partial class SceneManager
{
    private const float CoverSeconds = 0.2f;

    /// <summary>The bars that show when a scene comes to the front. Scenes not named here leave them as they are.</summary>
    private static readonly Dictionary<string, MainMenuState> menuStateByScene = new(30);

    private MenuLayer? menu;

    public MenuLayer? mainMenu => menu.OrNull();

    public bool isMenuReady { get; private set; }

    /// <summary>The menu layer is there.</summary>
    public void RegisterMenu(MenuLayer loaded)
    {
        menu = loaded;
        isMenuReady = true;
    }

    public void LoadMenu() => Stack?.LoadMenu(nameof(Scenes.MainMenu_OP3));

    /// <summary>Loads the menu layer, which then opens a screen. That takes a while: the screen is covered at once, until the next one is there.</summary>
    public void LoadMenu(Scenes scene, object? d = null, SSCallBackDelegate? onLoaded = null)
    {
        if (Stack is not { } stack) return;
        SmoothSwichScene.Show(true, CoverSeconds);
        stack.LoadMenu2(nameof(Scenes.MainMenu_OP3), new MenuLayer.Data { nextScene = scene, data = d }, onLoaded);
    }

    /// <summary>Loads the menu layer after the splash.</summary>
    public void LoadMenuFirst(SSCallBackDelegate? onActive = null) => Stack?.LoadMenu(nameof(Scenes.MainMenu_OP3), onActive);

    public void SetMenuState(MainMenuState state) => mainMenu?.SetMenuState(state);

    public void SetMenuBtn(MergeSceneType type) => mainMenu?.SetMenuBtn(type);

    /// <summary>Changes which bars show over a scene that has its say in them.</summary>
    public void ChangeStateMenuForScene(Scenes scene, MainMenuState state)
    {
        if (menuStateByScene.ContainsKey(scene.GetName()))
            menuStateByScene[scene.GetName()] = state;
    }

    public void SwitchTabMenu(bool isSonglist) => mainMenu?.SwitchTab(isSonglist);

    public void SwitchTabMenu(MergeSceneType type) => mainMenu?.SwitchTab(type);

    private void OnSceneOpened(string sceneName)
    {
        if (isMenuReady && menuStateByScene.TryGetValue(sceneName, out var state))
            SetMenuState(state);
    }
}

/*
 * Records which main menu panel is open, then announces the change and passes the matching menu
 * state and active button to SceneManager; asking for the open panel again does nothing.
 */
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.Ui.Menu;

/// <summary>The main menu, which shows one of its panels at a time.</summary>
public partial class MergeSceneUGUI : TabbedMenu
{
    public override void OpenObjecScene(MergeSceneType type, object? data)
    {
        if (type == OpenPanel)
            return;
        // Set before the announcement, so that a listener already reads the new panel.
        OpenPanel = type;
        MessageBus.Annouce(MessageBusType.ToggleActiveHomeBtn, type);
        SceneManager.Instance.SetMenuState(type == MergeSceneType.SETTING ? MainMenuState.HideAll : MainMenuState.ShowAll);
        SceneManager.Instance.SetMenuBtn(type);
    }

    protected override void Created()
    {
        base.Created();
        GlobalService.Instance.MenuPanel = static () => Current?.OpenPanel;
        LaunchTimeTracker.Instance.LogLaunchTime();
    }
}

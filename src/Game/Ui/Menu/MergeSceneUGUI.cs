using Game.Analytics;
using Game.App;
using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>The main menu, which shows one of its panels at a time.</summary>
public partial class MergeSceneUGUI : SSController
{
    private static MergeSceneUGUI? current;

    /// <summary>The open one.</summary>
    public static MergeSceneUGUI? Current => current.OrNull();

    public MergeSceneType OpenPanel { get; private set; } = MergeSceneType.NONE;

    /// <summary>Shows another panel and hands it its data.</summary>
    public virtual void OpenObjecScene(MergeSceneType type, object? data)
    {
        if (type == OpenPanel)
            return;
        OpenPanel = type;
        MessageBus.Annouce(MessageBusType.ToggleActiveHomeBtn, type);
        SceneManager.Instance.SetMenuState(type == MergeSceneType.SETTING ? MainMenuState.HideAll : MainMenuState.ShowAll);
        SceneManager.Instance.SetMenuBtn(type);
    }

    protected override void Created()
    {
        base.Created();
        current = this;
        LaunchTimeTracker.Instance.LogLaunchTime();
    }
}

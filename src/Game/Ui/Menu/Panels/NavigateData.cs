using Game.Config;

namespace Game.Ui.Menu;

/// <summary>A request to go to a panel of the main menu and, with paths, to a place inside it.</summary>
public class NavigateData
{
    public MergeSceneType mergeScene;

    /// <summary>Each panel says which it knows; none only opens the panel.</summary>
    public string[]? paths;

    public Action? onSuccess;
    public Action? onFail;
}

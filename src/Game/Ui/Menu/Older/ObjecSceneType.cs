using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Marks a tab or side screen of the older menus, and gets what it was opened with.</summary>
public class ObjecSceneType : Component
{
    public MergeSceneType type { get; set; }

    public virtual void OnSet(object? data) { }
}

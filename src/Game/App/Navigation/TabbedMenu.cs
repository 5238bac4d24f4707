using Game.Config;
using Stage.Nodes;

namespace Game.App;

/// <summary>A menu that shows one of its panels at a time, as navigation knows it.</summary>
public abstract class TabbedMenu : SSController
{
    private static TabbedMenu? current;

    /// <summary>The open one.</summary>
    public static TabbedMenu? Current => current.OrNull();

    public MergeSceneType OpenPanel { get; protected set; } = MergeSceneType.NONE;

    /// <summary>Shows another panel and hands it its data.</summary>
    public abstract void OpenObjecScene(MergeSceneType type, object? data);

    protected override void Created()
    {
        base.Created();
        current = this;
    }
}

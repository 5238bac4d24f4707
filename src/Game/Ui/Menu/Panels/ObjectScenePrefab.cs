using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Marks the root of a panel's template. <see cref="MenuPanel.Build"/> adds it.</summary>
public sealed class ObjectScenePrefab : Component
{
    public MergeSceneType mySceneType { get; set; }

    public AnimHorizontal myAnimHorizontal { get; set; } = null!;
}

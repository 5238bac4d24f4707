using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Guides through the first game.</summary>
public partial class UITutorialFlow : Component
{
    public void Show(object? data) => Node.IsOn = true;

    public void Hide() => Node.IsOn = false;
}

using Stage.Motions;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>The older main menu.</summary>
public partial class MainMenuController : Component
{
    /// <summary>Its trigger "hideall" hides the panels.</summary>
    public MotionPlayer? menuAnimator;
}

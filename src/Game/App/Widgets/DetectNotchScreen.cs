using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Keeps its box inside the part of the screen that nothing covers.</summary>
public sealed class DetectNotchScreen : Component
{
    protected override void Enabled()
    {
        var safe = NotchScreenUtils.GetAreaSafe();
        var screen = new Vector2(Screen.Width, Screen.Height);
        this.Box().SetAnchors(safe.Min / screen, safe.Max / screen);
    }
}

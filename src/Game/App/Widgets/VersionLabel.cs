using Game.Config;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Shows the version of the game on its label.</summary>
public sealed class VersionLabel : Component
{
    protected override void Started() => Node.GetOrAdd<Label>().Text = "v" + GameConsts.VERSION;
}

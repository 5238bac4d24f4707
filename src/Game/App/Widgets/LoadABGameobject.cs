using System.Numerics;
using Stage.Nodes;

namespace Game.App;

/// <summary>Puts what a bundle names below its node, once.</summary>
public sealed class LoadABGameobject : Component
{
    public string link { get; set; } = "";

    protected override void Started() => LoadABImage.Request<Node>(link, false, made =>
    {
        if (!this.IsAlive())
            return;
        made.SetParent(Node);
        made.LocalPosition = Vector3.Zero;
    });
}

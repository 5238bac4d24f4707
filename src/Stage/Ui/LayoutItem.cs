using System.Numerics;
using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Tells the layout above what this node wants, where its content does not say it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>The wanted size; a side below 0 leaves it to the content.</summary>
    public Vector2 Preferred { get; set; } = new(-1);

    /// <summary>How large a share of the room that is left it takes, beside others.</summary>
    public float Share { get; set; } = 1;

    /// <summary>Stays where its anchors put it.</summary>
    public bool Ignored { get; set; }

    protected override void Enabled()
    {
        Node.Box().Item = this;
        Layouts.Changed(Node.Box());
    }

    protected override void Disabled()
    {
        Node.Box().Item = null;
        Layouts.Changed(Node.Box());
    }
}

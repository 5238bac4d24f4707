using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Something seen in the interface, drawn over the box of its node.</summary>
public abstract class Graphic : Component, IColoured
{
    private Box? box;

    public Tint Colour { get; set; } = Tint.White;

    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    /// <summary>Whether a finger can hit it. What it does not handle rises to its parents, and nothing behind it is pressed.</summary>
    public bool IsTarget { get; set; }

    /// <summary>Drawn whole, also where a <see cref="Mask"/> above would cut it.</summary>
    public bool IgnoresMasks { get; set; }

    public Box Box => box is { IsDestroyed: false } && box.Node == Node ? box : box = Node.Box();

    /// <summary>The size at which it looks as it was made; 0 where it has none.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    /// <summary>The height that it wants at a given width.</summary>
    public virtual float PreferredHeight(float width) => PreferredSize.Y;

    /// <summary>Draws itself in its own coordinates.</summary>
    protected internal abstract void Draw(Painter painter, in Rect area);

    /// <summary>Whether a point in the node's coordinates hits it.</summary>
    protected internal virtual bool Contains(Vector2 local) => Box.Area.Contains(local);

    /// <summary>How far it draws beyond its box, so that it is not left out at the edge of the screen.</summary>
    protected internal virtual float Overhang => 0;

    /// <summary>Tells the layouts around that another size would suit it now.</summary>
    protected void ContentChanged()
    {
        if (IsLive)
            Layouts.Changed(Box);
    }
}

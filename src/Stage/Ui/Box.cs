using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Stage.Ui;

/// <summary>The rectangle of a node in the interface. Y grows upwards, as in the world.</summary>
/// <remarks>
/// Its anchors are points of the parent's rectangle, from (0, 0) at the bottom left to (1, 1). Where they are the same
/// point, the box keeps its size; where they lie apart, it stretches with the parent. Its pivot sits on the node's
/// position, around which it turns and scales. Everything is up to date at once, also before the node is in a scene.
/// </remarks>
public sealed class Box : Component
{
    private static readonly Vector2 middle = new(0.5f);

    private Vector2 anchorMin = middle;
    private Vector2 anchorMax = middle;
    private Vector2 pivot = middle;
    private Vector2 extra = new(100);
    private Vector2 size = new(100);
    private Vector2 anchorPoint;
    private Node? knownAbove;
    private Box? above;

    /// <summary>Lays out what lies inside, if anything does.</summary>
    internal LayoutGroup? Layout;

    internal FitToContent? Fit;
    internal LayoutItem? Item;
    internal bool IsLayoutDue;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetAnchors(value, anchorMax);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetAnchors(anchorMin, value);
    }

    /// <summary>The point of the box that sits on the node's position, from (0, 0) at the bottom left to (1, 1).</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value)
                return;
            var position = Position;
            pivot = value;
            Arrange(position, true);
        }
    }

    /// <summary>Where the pivot lies, seen from the anchors.</summary>
    public Vector2 Position
    {
        get => new Vector2(Node.LocalPosition.X, Node.LocalPosition.Y) - anchorPoint;
        set => Node.LocalPosition = new Vector3(anchorPoint + value, Node.LocalPosition.Z);
    }

    public Vector2 Size
    {
        get => size;
        set => Extra = extra + value - size;
    }

    public float Width
    {
        get => size.X;
        set => Size = new Vector2(value, size.Y);
    }

    public float Height
    {
        get => size.Y;
        set => Size = new Vector2(size.X, value);
    }

    /// <summary>How much larger the box is than the room between its anchors.</summary>
    public Vector2 Extra
    {
        get => extra;
        set
        {
            if (extra == value)
                return;
            extra = value;
            Arrange(Position, false);
        }
    }

    /// <summary>From the lower anchor to the box's bottom left corner.</summary>
    public Vector2 OffsetMin
    {
        get => Position - extra * pivot;
        set
        {
            var max = OffsetMax;
            SetOffsets(value, max);
        }
    }

    /// <summary>From the upper anchor to the box's top right corner.</summary>
    public Vector2 OffsetMax
    {
        get => Position + extra * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in the node's own coordinates.</summary>
    public Rect Area => new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);

    /// <summary>Counts up with each change of the size or pivot.</summary>
    public int ShapeVersion { get; private set; }

    /// <summary>The box that the anchors belong to.</summary>
    public Box? Above
    {
        get
        {
            if (knownAbove != Node.Parent || above == null || above.IsDestroyed)
            {
                knownAbove = Node.Parent;
                above = knownAbove?.Get<Box>();
            }
            return above;
        }
    }

    /// <summary>The canvas that shows it, or none yet.</summary>
    public Canvas? Canvas => Node.GetAbove<Canvas>();

    public void SetAnchors(Vector2 min, Vector2 max)
    {
        if (anchorMin == min && anchorMax == max)
            return;
        var position = Position;
        (anchorMin, anchorMax) = (min, max);
        Arrange(position, false);
    }

    public void SetOffsets(Vector2 min, Vector2 max)
    {
        Extra = max - min;
        Position = min + extra * pivot;
    }

    /// <summary>Moves the pivot and leaves the box where it is seen.</summary>
    public void MovePivot(Vector2 value)
    {
        var shift = (value - pivot) * size * Node.LocalScale;
        if (Node.LocalAngle != 0)
            shift = Vector2.Transform(shift, Matrix3x2.CreateRotation(Node.LocalAngle * MathF.PI / 180));
        var place = new Vector2(Node.LocalPosition.X, Node.LocalPosition.Y) + shift;
        Pivot = value;
        Node.LocalPosition = new Vector3(place, Node.LocalPosition.Z);
    }

    /// <summary>A point in the node's coordinates on the phone's screen.</summary>
    public Vector2 ToScreen(Vector2 local) => Vector2.Transform(local, Node.WorldMatrix * ToScreenMatrix);

    /// <summary>A point of the phone's screen in the node's coordinates.</summary>
    public Vector2 FromScreen(Vector2 screen) =>
        Matrix3x2.Invert(Node.WorldMatrix * ToScreenMatrix, out var inverse) ? Vector2.Transform(screen, inverse) : default;

    /// <summary>A point in this node's coordinates in those of another, which may be on another canvas.</summary>
    public Vector2 PointTo(Box other, Vector2 local) => other.FromScreen(ToScreen(local));

    /// <summary>The upright area that the box covers on the phone's screen.</summary>
    public Rect OnScreen => Area.Through(Node.WorldMatrix * ToScreenMatrix);

    /// <summary>What another box covers, in this node's coordinates; it may be on another canvas.</summary>
    public Rect AreaOf(Box other)
    {
        var seen = other.OnScreen;
        return Rect.Between(FromScreen(seen.Min), FromScreen(seen.Max));
    }

    private Matrix3x2 ToScreenMatrix => Canvas?.ToScreen ?? Matrix3x2.Identity;

    protected override void Created() => Arrange(Position, false);

    protected override void Enabled() => Layouts.Changed(this);

    protected override void Disabled() => Layouts.Changed(this);

    internal override void MovedInTree()
    {
        // The one it left closes the gap.
        if (above is { IsDestroyed: false } && knownAbove != Node.Parent)
            Layouts.Mark(above);
        Arrange(Position, false);
        if (IsLive)
            Layouts.Changed(this);
    }

    /// <summary>Computes the size and the place of the anchors anew, then does the same below if anything changed.</summary>
    internal void Arrange(Vector2 position, bool pivotChanged)
    {
        var room = Above?.Area ?? default;
        var newSize = (anchorMax - anchorMin) * room.Size + extra;
        anchorPoint = room.Min + room.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        Position = position;
        if (newSize == size && !pivotChanged)
            return;
        size = newSize;
        ShapeVersion++;
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Get<Box>() is { } child)
                child.Arrange(child.Position, false);
        }
        if (IsLive)
            Layouts.Resized(this);
    }
}

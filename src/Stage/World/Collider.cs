using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Stage.World;

/// <summary>An area of the world that can be touched. Its node or a parent handles what happens there, see <see cref="Pointers.IPointerDown"/>.</summary>
/// <remarks>Where several lie under a finger, the one of the highest priority takes the press, then the one drawn on top.</remarks>
public abstract class Collider : Component
{
    private static readonly List<Collider> live = [];
    private Drawn? picture;
    private int treeSeen = -1;

    /// <summary>For areas whose order under the finger is not that of their pictures.</summary>
    public int Priority { get; set; }

    /// <summary>The upright area around it in the world.</summary>
    public Rect Bounds => LocalBounds.Through(Node.WorldMatrix);

    /// <summary>The upright area around it in its node's coordinates.</summary>
    public abstract Rect LocalBounds { get; }

    public bool Contains(Vector2 world) =>
        Matrix3x2.Invert(Node.WorldMatrix, out var toLocal) && ContainsLocal(Vector2.Transform(world, toLocal));

    protected abstract bool ContainsLocal(Vector2 point);

    protected override void Enabled() => live.Add(this);

    protected override void Disabled() => live.Remove(this);

    /// <summary>The topmost collider at a point of the world, as one camera sees it.</summary>
    internal static Collider? Find(Vector2 world, Camera2D camera)
    {
        Collider? top = null;
        for (var i = 0; i < live.Count; i++)
        {
            var collider = live[i];
            if (!collider.Contains(world) || !IsSeenBy(collider, camera)) continue;
            if (top == null || IsOver(collider, top)) top = collider;
        }
        return top;
    }

    /// <summary>What shows where the collider is: a picture on its node, else the nearest above.</summary>
    private Drawn? Picture
    {
        get
        {
            if (treeSeen == SceneTree.OrderVersion) return picture;
            treeSeen = SceneTree.OrderVersion;
            return picture = Node.GetAbove<Drawn>();
        }
    }

    private static bool IsSeenBy(Collider collider, Camera2D camera)
    {
        for (var node = collider.Node; node != null; node = node.Parent)
            if (Camera2D.OwnerOf(node) is { } owner) return owner == camera;
        return camera.Root == null;
    }

    private static bool IsOver(Collider first, Collider second)
    {
        if (first.Priority != second.Priority) return first.Priority > second.Priority;
        Drawn? a = first.Picture, b = second.Picture;
        if (a != null && b != null && a != b) return DrawList.IsOver(a, b);
        // Without pictures, or on the same one, the nearer collider wins, then the later one.
        return first.Node.Position.Z <= second.Node.Position.Z;
    }
}

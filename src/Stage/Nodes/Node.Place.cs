using System.Numerics;

namespace Stage.Nodes;

/// <summary>Where a node is. X runs right, Y up; a larger Z lies further back among things of equal order.</summary>
public sealed partial class Node
{
    private Vector3 localPosition;
    private Vector2 localScale = Vector2.One;
    private float localAngle;
    private Matrix3x2 worldMatrix = Matrix3x2.Identity;
    private bool placeIsKnown;

    /// <summary>Counts up whenever the node or a parent moved, for those who keep something computed from its place.</summary>
    public int PlaceVersion { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            PlaceChanged();
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float LocalAngle
    {
        get => localAngle;
        set
        {
            if (localAngle == value)
                return;
            localAngle = value;
            PlaceChanged();
        }
    }

    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            PlaceChanged();
        }
    }

    /// <summary>From the node's own coordinates to those of the world.</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            if (!placeIsKnown)
            {
                worldMatrix = Matrix3x2.CreateScale(localScale);
                if (localAngle != 0)
                    worldMatrix *= Matrix3x2.CreateRotation(localAngle * (MathF.PI / 180));
                worldMatrix.Translation = new Vector2(localPosition.X, localPosition.Y);
                if (Parent != null)
                    worldMatrix *= Parent.WorldMatrix;
                placeIsKnown = true;
            }
            return worldMatrix;
        }
    }

    public Vector3 Position
    {
        get
        {
            var place = WorldMatrix.Translation;
            return new Vector3(place, WorldZ);
        }
        set
        {
            var flat = new Vector2(value.X, value.Y);
            if (Parent != null)
                flat = Parent.ToLocal(flat);
            LocalPosition = new Vector3(flat, value.Z - (Parent?.WorldZ ?? 0));
        }
    }

    public float Angle
    {
        get => localAngle + (Parent?.Angle ?? 0);
        set => LocalAngle = value - (Parent?.Angle ?? 0);
    }

    /// <summary>Scale with that of all parents, as if none of them were turned.</summary>
    public Vector2 WorldScale
    {
        get => Parent == null ? localScale : localScale * Parent.WorldScale;
        private set
        {
            var above = Parent?.WorldScale ?? Vector2.One;
            LocalScale = new Vector2(above.X == 0 ? 0 : value.X / above.X, above.Y == 0 ? 0 : value.Y / above.Y);
        }
    }

    private float WorldZ => localPosition.Z + (Parent?.WorldZ ?? 0);

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>A world point in the node's own coordinates; the origin when the node is scaled to nothing.</summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    private void PlaceChanged()
    {
        placeIsKnown = false;
        PlaceVersion++;
        for (var i = 0; i < children.Count; i++)
            children[i].PlaceChanged();
    }
}

using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Core;

/// <summary>Short ways to move nodes along one axis and to give sprites a size in the world.</summary>
public static class ZelHelpers
{
    public static void SetLocalX(this Node node, float x) => node.LocalPosition = node.LocalPosition with { X = x };

    public static void SetLocalY(this Node node, float y) => node.LocalPosition = node.LocalPosition with { Y = y };

    public static void SetLocalZ(this Node node, float z) => node.LocalPosition = node.LocalPosition with { Z = z };

    /// <summary>Keeps the depth.</summary>
    public static void SetLocalPosition(this Node node, float x, float y) => node.LocalPosition = node.LocalPosition with { X = x, Y = y };

    public static void SetX(this Node node, float x) => node.Position = node.Position with { X = x };

    public static void SetY(this Node node, float y) => node.Position = node.Position with { Y = y };

    public static void AddX(this Node node, float dx) => node.Position += new Vector3(dx, 0, 0);

    public static void AddY(this Node node, float dy) => node.Position += new Vector3(0, dy, 0);

    /// <summary>Of a sprite, a picture or a text.</summary>
    public static void SetAlpha(this IColoured coloured, float a) => coloured.Colour = coloured.Colour.WithAlpha(a);

    /// <summary>Scales the node so that the sprite is that wide in the world.</summary>
    public static void SetSizeX(this SpriteRenderer sprite, float width)
    {
        var scale = sprite.Node.LocalScale;
        sprite.Node.LocalScale = scale with { X = scale.X * width / sprite.Bounds.Width };
    }

    /// <summary>The same for the height; sliced and tiled sprites are drawn that high instead of stretched.</summary>
    public static void SetSizeY(this SpriteRenderer sprite, float height)
    {
        var ratio = height / sprite.Bounds.Height;
        if (sprite.Mode == SpriteMode.Simple)
            sprite.Node.LocalScale = sprite.Node.LocalScale with { Y = sprite.Node.LocalScale.Y * ratio };
        else
            sprite.Size = sprite.Size with { Y = sprite.Size.Y * ratio };
    }

    public static void SetSize(this SpriteRenderer sprite, float x, float y)
    {
        sprite.SetSizeX(x);
        sprite.SetSizeY(y);
    }

    public static void SetSize(this SpriteRenderer sprite, Vector2 size) => sprite.SetSize(size.X, size.Y);

    public static float GetSizeY(this SpriteRenderer sprite) =>
        sprite.Mode == SpriteMode.Sliced ? sprite.Size.Y * sprite.Node.LocalScale.Y : sprite.Bounds.Height;

    /// <summary>The corners of the world that a camera sees.</summary>
    public static void GetViewMinMax(this Camera2D camera, out Vector3 min, out Vector3 max)
    {
        var seen = camera.Seen;
        min = new Vector3(seen.X, seen.Y, 0);
        max = new Vector3(seen.Right, seen.Top, 0);
    }
}

using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;

namespace Stage.World;

/// <summary>Shows the part of the world around its node, on the screen or in a picture, and finds what is touched there.</summary>
public sealed class Camera2D : Component, IView, ITouchLayer
{
    private static readonly List<Camera2D> live = [];
    private Node? root;

    /// <summary>The camera that shows the game: the live one of the lowest depth that draws to the screen.</summary>
    public static Camera2D? Main
    {
        get
        {
            Camera2D? main = null;
            foreach (var camera in live)
                if (camera.Target == null && (main == null || camera.Depth < main.Depth)) main = camera;
            return main;
        }
    }

    public static IReadOnlyList<Camera2D> All => live;

    /// <summary>Half of what it shows from bottom to top, in units of the world.</summary>
    public float HalfHeight { get; set; } = Screen.Height / Letterbox.PixelsPerUnit / 2;

    /// <summary>Moves all that is seen, and what travels with the camera too, in units of the world: for a shake.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>Cameras of a higher depth draw over the others.</summary>
    public float Depth { get; set; }

    /// <summary>Its part of the screen, from (0, 0) at the bottom left to (1, 1).</summary>
    public Rect Area { get; set; } = new(0, 0, 1, 1);

    /// <summary>What it fills its area with before it draws; none keeps what others drew.</summary>
    public Tint? ClearColour { get; set; }

    /// <summary>Draws into this picture instead of the screen.</summary>
    public PictureTarget? Target { get; set; }

    /// <summary>When set, it shows only what lies below this node, and no other camera shows that.</summary>
    public Node? Root
    {
        get => root;
        set
        {
            root = value;
            SceneTree.OrderVersion++;
        }
    }

    /// <summary>Off for cameras whose part of the world is only looked at.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>Its part of the screen in pixels of the phone, or the whole picture that it draws into.</summary>
    public Rect Pixels => Target == null
        ? new Rect(Area.X * Screen.Width, Area.Y * Screen.Height, Area.Width * Screen.Width, Area.Height * Screen.Height)
        : new Rect(0, 0, Target.Width, Target.Height);

    /// <summary>From the world to pixels of the screen.</summary>
    public Matrix3x2 View
    {
        get
        {
            var pixels = Pixels;
            var scale = pixels.Height / (2 * HalfHeight);
            var place = Node.Position;
            var view = Matrix3x2.CreateTranslation(Shift.X - place.X, Shift.Y - place.Y);
            if (Node.Angle != 0) view *= Matrix3x2.CreateRotation(-Node.Angle * MathF.PI / 180);
            return view * new Matrix3x2(scale, 0, 0, scale, pixels.Center.X, pixels.Center.Y);
        }
    }

    /// <summary>The upright part of the world that it shows.</summary>
    public Rect Seen => Matrix3x2.Invert(View, out var toWorld) ? Pixels.Through(toWorld) : default;

    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, View);

    public Vector2 ScreenToWorld(Vector2 screen) =>
        Matrix3x2.Invert(View, out var toWorld) ? Vector2.Transform(screen, toWorld) : Vector2.Zero;

    /// <summary>The point keeps its distance from the camera as Z.</summary>
    public Vector3 ScreenToWorld(Vector3 screen) => new(ScreenToWorld(new Vector2(screen.X, screen.Y)), Node.Position.Z + screen.Z);

    protected override void Enabled()
    {
        live.Add(this);
        Screen.Add(this);
        PointerHub.Add(this);
        if (root != null) SceneTree.OrderVersion++;
    }

    protected override void Disabled()
    {
        live.Remove(this);
        Screen.Remove(this);
        PointerHub.Remove(this);
        if (root != null) SceneTree.OrderVersion++;
    }

    /// <summary>The camera that alone sees a node and all below it.</summary>
    internal static Camera2D? OwnerOf(Node node)
    {
        for (var i = 0; i < live.Count; i++)
            if (live[i].root == node) return live[i];
        return null;
    }

    void IView.Draw(Painter painter)
    {
        if (Target != null)
        {
            DrawWorld(Target.Begin(ClearColour ?? Tint.Clear));
            Target.End();
            return;
        }

        var partial = Area != new Rect(0, 0, 1, 1);
        if (partial) painter.PushClip(Pixels);
        if (ClearColour is { A: >= 1 } solid) painter.Clear(solid);
        else if (ClearColour is { } colour) painter.Wash(colour);
        DrawWorld(painter);
        if (partial) painter.PopClip();
    }

    Component? ITouchLayer.Find(Vector2 screen, out Vector2 point)
    {
        point = default;
        if (!TakesTouches || Target != null || !Pixels.Contains(screen)) return null;
        point = ScreenToWorld(screen);
        return Collider.Find(point, this);
    }

    private void DrawWorld(Painter painter)
    {
        DrawList.Sort();
        var view = View;
        var seen = Seen;
        var scopes = root != null ? this : null;
        var masked = MaskUse.None;
        for (var i = 0; i < DrawList.Count; i++)
        {
            var item = DrawList.At(i);
            if (item == null || item.SeenBy != scopes || !item.Bounds.Overlaps(seen)) continue;
            if (item.Mask != masked)
            {
                // Neighbours with the same use of masks share one layer, since each costs a picture of its own.
                SpriteMask.End(painter, masked, view);
                masked = item.Mask;
                SpriteMask.Begin(painter, masked, view, seen);
            }
            try
            {
                item.Draw(painter, view);
            }
            catch (Exception exception)
            {
                Frame.Fault.Report(item, exception);
            }
        }
        SpriteMask.End(painter, masked, view);
    }
}

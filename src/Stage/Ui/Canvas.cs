using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.World;

namespace Stage.Ui;

/// <summary>Shows the interface below its node, and finds what is pressed there.</summary>
/// <remarks>
/// A canvas below another one keeps its place there but has an order of its own: so a single control can be lifted over
/// a dimmed screen.
/// </remarks>
public sealed partial class Canvas : Component, IView, ITouchLayer
{
    /// <summary>Canvases on the screen are drawn after all cameras.</summary>
    private const float OverCameras = 1000;

    private static readonly List<Canvas> live = [];
    private Canvas? above;
    private int treeSeen = -1;
    private int placeSeen;
    private CanvasInWorld? inWorld;
    private Camera2D? camera;
    private CanvasPlace place;
    private Vector2 reference = new(Screen.Width, Screen.Height);
    private int order;
    private string layer = SortingLayers.Default;

    public static IReadOnlyList<Canvas> All => live;

    public CanvasPlace Place
    {
        get => place;
        set
        {
            place = value;
            Refit();
        }
    }

    /// <summary>The camera that shows it; without one the main camera does.</summary>
    public Camera2D? Camera
    {
        get => camera.OrNull() ?? Camera2D.Main;
        set => camera = value;
    }

    /// <summary>Canvases of a higher order lie over the others.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (inWorld != null)
                inWorld.Order = value;
        }
    }

    /// <summary>Its sorting layer among the things of the world, unless it is on the screen.</summary>
    public string Layer
    {
        get => layer;
        set
        {
            layer = value;
            if (inWorld != null)
                inWorld.Layer = value;
        }
    }

    /// <summary>The size that the interface was made for. It scales so that its width fits the screen; in the world it keeps this size.</summary>
    public Vector2 Reference
    {
        get => reference;
        set
        {
            reference = value;
            Refit();
        }
    }

    public Box Box => Node.Box();

    public float Depth => place == CanvasPlace.Screen ? OverCameras + order : (Camera?.Depth ?? 0) + 0.5f;

    /// <summary>From the coordinates of the nodes' world to the phone's screen.</summary>
    public Matrix3x2 ToScreen => Outermost.place == CanvasPlace.Screen ? Matrix3x2.Identity : Outermost.Camera?.View ?? Matrix3x2.Identity;

    /// <summary>The canvas that holds this one, if any; else itself.</summary>
    public Canvas Outermost => Above is { IsLive: true } holder ? holder.Outermost : this;

    /// <summary>The topmost canvas on the screen.</summary>
    public static Canvas? Top
    {
        get
        {
            Canvas? top = null;
            foreach (var canvas in live)
            {
                if (top == null || canvas.Depth >= top.Depth)
                    top = canvas;
            }
            return top;
        }
    }

    /// <summary>Makes a canvas on the screen at the top of a scene.</summary>
    public static Canvas Create(Scene scene, string name, int order = 0) => scene.Add(name).Add<Canvas>(canvas => canvas.Order = order);

    protected override void Enabled()
    {
        if (live.Count == 0)
            Layouts.Begin();
        live.Add(this);
        Refit();
    }

    protected override void Disabled()
    {
        live.Remove(this);
        Screen.Remove(this);
        PointerHub.Remove(this);
        inWorld?.Destroy();
        inWorld = null;
    }

    /// <summary>Whatever moved around it, it stays where the screen or the camera is.</summary>
    protected override void LateUpdate()
    {
        if (Above != null || place == CanvasPlace.World)
            return;
        if (place == CanvasPlace.Camera || placeSeen != Node.PlaceVersion)
            Follow();
    }

    private Canvas? Above
    {
        get
        {
            if (treeSeen != SceneTree.OrderVersion)
            {
                treeSeen = SceneTree.OrderVersion;
                above = Node.Parent?.GetAbove<Canvas>();
            }
            return above;
        }
    }

    private void Refit()
    {
        if (!IsLive)
            return;
        Screen.Remove(this);
        PointerHub.Remove(this);
        PointerHub.Add(this);
        if (place == CanvasPlace.Screen)
            Screen.Add(this);
        else if (inWorld == null)
            inWorld = Node.Add<CanvasInWorld>(it => (it.Canvas, it.Order, it.Layer) = (this, order, layer));
        if (Above != null)
            return;
        if (place == CanvasPlace.World)
            StandInWorld();
        else
            Follow();
    }

    private void StandInWorld()
    {
        Box.Extra = reference;
        if (Node.LocalScale == Vector2.One)
            Node.LocalScale = new Vector2(1 / Letterbox.PixelsPerUnit);
    }

    private void Follow()
    {
        if (place == CanvasPlace.Screen)
            Fit(new Rect(0, 0, Screen.Width, Screen.Height));
        else if (Camera is { } shows)
            Fit(shows.Seen);
        placeSeen = Node.PlaceVersion;
    }

    /// <summary>Covers an area of the nodes' world, scaled by the reference size.</summary>
    private void Fit(in Rect area)
    {
        var scale = area.Width / reference.X;
        var box = Box;
        box.Extra = area.Size / scale;
        Node.LocalScale = new Vector2(scale);
        Node.Position = new Vector3(area.Min + area.Size * box.Pivot, Node.Position.Z);
    }
}

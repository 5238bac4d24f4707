using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;

namespace Stage.Ui;

/// <summary>Something to press. Its whole box can be hit, with or without a picture on it.</summary>
/// <remarks>How it gives way under a finger is only drawn: its node, its box and its layout stay as they are.</remarks>
public abstract class Control : Component
{
    /// <summary>How far it shrinks under a finger.</summary>
    private const float Give = 0.06f;

    /// <summary>Wide things would move too much otherwise.</summary>
    private const float MostPixels = 16;
    private const float DisabledAlpha = 0.45f;

    // A spring that is quick to follow the finger and swings back a little over its size when let go.
    private const float Stiffness = 900;
    private const float Damping = 38;

    /// <summary>Seconds between both looks, so that a short pause of a whole screen does not flicker.</summary>
    private const float FadeSeconds = 0.2f;

    private float pressed;
    private float speed;
    private float fade = 1;
    private Box? box;

    public Box Box => box is { IsDestroyed: false } && box.Node == Node ? box : box = Node.Box();

    /// <summary>Off, it looks disabled and answers no press.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off for controls that show a finger in another way.</summary>
    public bool GivesWay { get; set; } = true;

    /// <summary>Off when the look of being disabled is drawn by whoever uses it.</summary>
    public bool FadesWhenDisabled { get; set; } = true;

    /// <summary>How far around its box it can be hit, for small things.</summary>
    public float Reach { get; set; }

    /// <summary>A finger holds it down.</summary>
    public bool IsPressed { get; protected set; }

    /// <summary>Works, and so do all groups above it.</summary>
    public bool CanBePressed => Interactable && Group.Allows(Node);

    /// <summary>Gives it up without a click, because the finger turned out to want something else.</summary>
    public virtual void LetGo() => IsPressed = false;

    protected override void Enabled() => fade = Look;

    protected override void Update()
    {
        var look = Look;
        if (fade != look)
            fade = Math.Clamp(fade + MathF.Sign(look - fade) * Time.RealDelta / FadeSeconds * (1 - DisabledAlpha), DisabledAlpha, 1);
        Spring();
    }

    private void Spring()
    {
        var goal = IsPressed && GivesWay ? 1f : 0f;
        if (pressed == goal && speed == 0)
            return;
        // Small steps keep the spring the same at any frame rate.
        for (var left = Math.Min(Time.RealDelta, 0.1f); left > 0; left -= 0.004f)
        {
            var step = Math.Min(left, 0.004f);
            speed += ((goal - pressed) * Stiffness - speed * Damping) * step;
            pressed += speed * step;
        }
        if (MathF.Abs(pressed - goal) < 0.002f && MathF.Abs(speed) < 0.05f)
            (pressed, speed) = (goal, 0);
    }

    protected override void Disabled()
    {
        LetGo();
        (pressed, speed) = (0, 0);
    }

    private float Look => FadesWhenDisabled && !CanBePressed ? DisabledAlpha : 1;

    /// <summary>Hands a drag that this control has no use for to the scroll view around it.</summary>
    private protected void PassOn(in Pointer pointer) =>
        ((IPointerDrag?)Node.Parent?.GetAbove<ScrollView>())?.PointerDrag(pointer);

    internal bool Reaches(Vector2 local) => Box.Area.Grown(Reach).Contains(local);

    /// <summary>Before it is drawn with all below it.</summary>
    internal void Dress(Painter painter, ref Matrix3x2 view)
    {
        painter.Alpha *= fade;
        if (pressed == 0)
            return;
        var middle = Node.ToWorld(Box.Area.Center);
        view = Matrix3x2.CreateScale(1 - pressed * Math.Min(Give, MostPixels / Math.Max(Box.Width, 1)), middle) * view;
    }
}

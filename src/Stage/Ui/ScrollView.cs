using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Shows a part of something larger, which fingers and the wheel move.</summary>
/// <remarks>
/// Put what scrolls below <see cref="Content"/> and give that its size, by hand or with a layout and
/// <see cref="FitToContent"/>. How fingers move it is in ScrollView.Dragging.cs.
/// </remarks>
public sealed partial class ScrollView : Control
{
    private Box? content;
    private bool horizontal;
    private bool vertical = true;
    private ScrollAxis alongX = new();
    private ScrollAxis alongY = new();
    private int page;

    public ScrollView()
    {
        GivesWay = false;
        FadesWhenDisabled = false;
    }

    /// <summary>After each move, by whatever moved it.</summary>
    public event Action? Scrolled;

    /// <summary>Another page lies nearest to the start of the view.</summary>
    public event Action<int>? PageChanged;

    /// <summary>What scrolls. It is made when first asked for, at the top left of the view.</summary>
    public Box Content
    {
        get
        {
            if (content == null)
            {
                content = Node.AddBox("Content");
                AnchorContent();
            }
            return content;
        }
        set => content = value;
    }

    public bool Horizontal
    {
        get => horizontal;
        set
        {
            if (horizontal == value)
                return;
            horizontal = value;
            AnchorContent();
        }
    }

    public bool Vertical
    {
        get => vertical;
        set
        {
            if (vertical == value)
                return;
            vertical = value;
            AnchorContent();
        }
    }

    /// <summary>Lets itself be pulled a little beyond its ends and springs back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Glides on when the finger has left.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>When above 0 it comes to rest only at multiples of this length.</summary>
    public float PageLength { get; set; }

    /// <summary>How far the content has moved: x to the left, y up. (0, 0) shows its top left.</summary>
    public Vector2 Offset
    {
        get
        {
            var (view, area) = (Box.Area, ContentArea);
            return new Vector2(view.Left - area.Left, area.Top - view.Top);
        }
        set
        {
            if (SetQuietly(value))
                Scrolled?.Invoke();
        }
    }

    /// <summary>The largest offset, that of the content's end.</summary>
    public Vector2 End => Vector2.Max(Vector2.Zero, ContentArea.Size - Box.Size);

    /// <summary>The page nearest to the start of the view.</summary>
    public int Page => PageLength > 0 ? Math.Max(0, (int)MathF.Round(Main(Offset) / PageLength)) : 0;

    /// <summary>A finger or its own speed moves it.</summary>
    public bool IsMoving => IsDragged || alongX.Speed != 0 || alongY.Speed != 0 || alongX.HasGoal || alongY.HasGoal;

    /// <summary>Moves the content without raising <see cref="Scrolled"/>.</summary>
    /// <returns>Whether it was somewhere else before.</returns>
    public bool SetQuietly(Vector2 offset)
    {
        var shift = offset - Offset;
        if (shift.LengthSquared() < 1e-6f)
            return false;
        Content.Node.LocalPosition += new Vector3(-shift.X, shift.Y, 0);
        return true;
    }

    /// <summary>Comes back at once when the content has become shorter than it is scrolled; a finger keeps what it holds.</summary>
    public void StayInside()
    {
        var (offset, end) = (Offset, End);
        if (!IsDragged && (offset.X > end.X || offset.Y > end.Y))
            SetQuietly(Vector2.Min(offset, end));
    }

    /// <summary>Moves there at once and stays, within the ends.</summary>
    public void JumpTo(Vector2 offset)
    {
        Stop();
        Offset = Vector2.Clamp(offset, Vector2.Zero, End);
    }

    /// <summary>Glides there. A finger may catch it on the way.</summary>
    public void GlideTo(Vector2 offset)
    {
        if (horizontal)
            alongX.Goal = offset.X;
        if (vertical)
            alongY.Goal = offset.Y;
    }

    public void GoToPage(int index, bool glide = true)
    {
        var offset = horizontal ? new Vector2(index * PageLength, Offset.Y) : new Vector2(Offset.X, index * PageLength);
        if (glide)
            GlideTo(offset);
        else
            JumpTo(offset);
    }

    /// <summary>Moves as little as it takes to show the whole of something in the content.</summary>
    public void Show(Box target, float margin = 0, bool glide = true)
    {
        var view = Box.Area;
        var area = target.Area.Through(target.Node.WorldMatrix);
        area = Rect.Between(Node.ToLocal(area.Min), Node.ToLocal(area.Max)).Grown(margin);
        var offset = Offset;
        offset.X += Math.Max(0, area.Right - view.Right) - Math.Max(0, view.Left - area.Left);
        offset.Y += Math.Max(0, view.Bottom - area.Bottom) - Math.Max(0, area.Top - view.Top);
        offset = Vector2.Clamp(offset, Vector2.Zero, End);
        if (glide)
            GlideTo(offset);
        else
            JumpTo(offset);
    }

    /// <summary>Halts where it is.</summary>
    public void Stop()
    {
        alongX.Stop();
        alongY.Stop();
    }

    protected override void Created()
    {
        Node.GetOrAdd<Mask>();
        _ = Content;
    }

    protected override void Update()
    {
        base.Update();
        if (IsDragged)
            FollowFinger();
        if (!IsDragged)
            Glide();
        if (PageLength > 0 && page != Page)
        {
            page = Page;
            PageChanged?.Invoke(page);
        }
    }

    private void Glide()
    {
        var (offset, end) = (Offset, End);
        var next = offset;
        if (horizontal)
            next.X = alongX.Step(offset.X, Time.RealDelta, end.X, Elastic);
        if (vertical)
            next.Y = alongY.Step(offset.Y, Time.RealDelta, end.Y, Elastic);
        if (next != offset)
            Offset = next;
    }

    private float Main(Vector2 value) => horizontal ? value.X : value.Y;

    private Rect ContentArea
    {
        get
        {
            var box = Content;
            var (scale, place) = (box.Node.LocalScale, box.Node.LocalPosition);
            var area = box.Area;
            return new Rect(area.X * scale.X + place.X, area.Y * scale.Y + place.Y, area.Width * scale.X, area.Height * scale.Y);
        }
    }

    private void AnchorContent()
    {
        if (content == null)
            return;
        if (vertical && !horizontal)
            content.FillTop(content.Height);
        else if (horizontal && !vertical)
            content.FillLeft(content.Width);
        else
            content.Place(Anchor.TopLeft, Vector2.Zero, content.Size);
    }
}

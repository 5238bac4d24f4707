using System.Numerics;
using Stage.Pointers;

namespace Stage.Ui;

/// <summary>Sets a number by a finger on a track.</summary>
public sealed class Slider : Control, IPointerDown, IPointerDrag, IPointerUp
{
    private float min;
    private float max = 1;
    private float value;
    private float before;
    private bool isSure;
    private Box? filled;
    private Box? handle;

    public Slider() => GivesWay = false;

    public event Action<float>? Changed;

    /// <summary>The finger let go of it.</summary>
    public event Action<float>? Settled;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            SetQuietly(this.value);
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            SetQuietly(this.value);
        }
    }

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set; }

    /// <summary>Runs from the bottom to the top.</summary>
    public bool IsVertical { get; set; }

    public float Value
    {
        get => value;
        set
        {
            if (SetQuietly(value))
                Changed?.Invoke(this.value);
        }
    }

    /// <summary>The value from 0 to 1.</summary>
    public float Part => max > min ? (value - min) / (max - min) : 0;

    /// <summary>A box that grows from the start to the value.</summary>
    public Box? Filled
    {
        get => filled;
        set
        {
            filled = value;
            Show();
        }
    }

    /// <summary>A box that sits at the value.</summary>
    public Box? Handle
    {
        get => handle;
        set
        {
            handle = value;
            Show();
        }
    }

    /// <summary>Sets the value, within its ends, without raising <see cref="Changed"/>.</summary>
    /// <returns>Whether it was another one before.</returns>
    public bool SetQuietly(float value)
    {
        if (Whole)
            value = MathF.Round(value);
        value = Math.Clamp(value, min, Math.Max(min, max));
        var isNew = this.value != value;
        this.value = value;
        Show();
        return isNew;
    }

    public Slider OnChange(Action<float> call)
    {
        Changed += call;
        return this;
    }

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        IsPressed = CanBePressed;
        isSure = Node.Parent?.GetAbove<ScrollView>() == null;
        before = value;
        Follow(pointer);
    }

    void IPointerDrag.PointerDrag(in Pointer pointer)
    {
        if (IsPressed && !isSure && !MeansThis(pointer))
        {
            LetGo();
            Value = before;
        }
        if (IsPressed)
            Follow(pointer);
        else
            PassOn(pointer);
    }

    void IPointerUp.PointerUp(in Pointer pointer)
    {
        if (!IsPressed)
            return;
        LetGo();
        Settled?.Invoke(value);
    }

    /// <summary>Across the track, a finger means to scroll what the slider lies in.</summary>
    private bool MeansThis(in Pointer pointer)
    {
        var way = pointer.Screen - pointer.PressedAt;
        if (way.LengthSquared() < PointerHub.ClickReach * PointerHub.ClickReach)
            return true;
        isSure = MathF.Abs(way.X) > MathF.Abs(way.Y) != IsVertical;
        return isSure;
    }

    private void Follow(in Pointer pointer)
    {
        if (!IsPressed)
            return;
        var area = Box.Area;
        var at = (Box.FromScreen(pointer.Screen) - area.Min) / area.Size;
        Value = min + (max - min) * Math.Clamp(IsVertical ? at.Y : at.X, 0, 1);
    }

    private void Show()
    {
        var at = IsVertical ? new Vector2(0.5f, Part) : new Vector2(Part, 0.5f);
        filled?.SetAnchors(Vector2.Zero, IsVertical ? new Vector2(1, Part) : new Vector2(Part, 1));
        handle?.SetAnchors(at, at);
    }
}

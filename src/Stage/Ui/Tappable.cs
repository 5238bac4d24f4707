using Stage.Frame;
using Stage.Pointers;

namespace Stage.Ui;

/// <summary>A control that does its work when a finger is lifted from it again.</summary>
public abstract class Tappable : Control, IPointerDown, IPointerEnter, IPointerExit, IPointerClick
{
    private bool held;

    /// <summary>After each tap on any control, for its sound.</summary>
    public static event Action<Tappable>? AnyTapped;

    /// <summary>Names the sound of a tap, for whoever plays it; empty for a silent control.</summary>
    public string Sound { get; set; } = "click";

    /// <summary>As if a finger had tapped it; nothing happens while it is disabled.</summary>
    public void Tap()
    {
        if (!CanBePressed)
            return;
        Fault.Raise(AnyTapped, this);
        Tapped();
    }

    public override void LetGo()
    {
        base.LetGo();
        held = false;
    }

    protected abstract void Tapped();

    void IPointerDown.PointerDown(in Pointer pointer) =>
        held = IsPressed = CanBePressed && ScrollView.CatchingFinger != pointer.Finger;

    void IPointerEnter.PointerEnter(in Pointer pointer) =>
        IsPressed = held && Reaches(Box.FromScreen(pointer.PressedAt));

    void IPointerExit.PointerExit(in Pointer pointer) => IsPressed = false;

    void IPointerClick.PointerClick(in Pointer pointer)
    {
        var meant = held;
        LetGo();
        if (meant)
            Tap();
    }
}

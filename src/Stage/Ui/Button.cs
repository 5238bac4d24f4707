using Stage.Pointers;

namespace Stage.Ui;

/// <summary>Does something when it is pressed and released.</summary>
public sealed class Button : Control, IPointerDown, IPointerEnter, IPointerExit, IPointerClick
{
    private bool held;

    /// <summary>After each click on any button, for its sound.</summary>
    public static event Action<Button>? AnyClicked;

    public event Action? Clicked;

    /// <summary>Names the sound of its click, for whoever plays it; empty for a silent button.</summary>
    public string Sound { get; set; } = "click";

    /// <summary>As if a finger had clicked it; nothing happens while it is disabled.</summary>
    public void Click()
    {
        if (!CanBePressed)
            return;
        AnyClicked?.Invoke(this);
        Clicked?.Invoke();
    }

    public Button OnClick(Action call)
    {
        Clicked += call;
        return this;
    }

    public override void LetGo()
    {
        base.LetGo();
        held = false;
    }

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
            Click();
    }
}

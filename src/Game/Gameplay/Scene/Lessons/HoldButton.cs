using Stage.Pointers;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>A button that tells when a finger comes down on it and when it is lifted.</summary>
public sealed class HoldButton : Control, IPointerDown, IPointerUp
{
    public event Action? Pressed, Released;

    public override void LetGo()
    {
        var wasPressed = IsPressed;
        base.LetGo();
        if (wasPressed) Released?.Invoke();
    }

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        if (!CanBePressed) return;
        IsPressed = true;
        Pressed?.Invoke();
    }

    void IPointerUp.PointerUp(in Pointer pointer) => LetGo();
}

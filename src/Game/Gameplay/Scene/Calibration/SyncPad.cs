using Stage.Pointers;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>A pad that tells at which moment it was struck, not when the finger left it.</summary>
public sealed class SyncPad : Control, IPointerDown, IPointerUp
{
    /// <summary>With the stamp of the press.</summary>
    public event Action<long>? Struck;

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        if (!CanBePressed) return;
        IsPressed = true;
        Struck?.Invoke(pointer.Stamp);
    }

    void IPointerUp.PointerUp(in Pointer pointer) => LetGo();
}

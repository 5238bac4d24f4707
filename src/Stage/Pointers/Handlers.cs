using System.Numerics;

namespace Stage.Pointers;

// An event goes to what was hit and rises through its parents to the first component that handles its kind.

/// <summary>A finger went down on it.</summary>
public interface IPointerDown
{
    void PointerDown(in Pointer pointer);
}

/// <summary>Tells the one who was pressed, wherever the finger is by then.</summary>
public interface IPointerUp
{
    void PointerUp(in Pointer pointer);
}

/// <summary>Pressed and released on the same thing, without dragging anything else in between.</summary>
public interface IPointerClick
{
    void PointerClick(in Pointer pointer);
}

/// <summary>A finger came onto it, with the press itself or sliding.</summary>
public interface IPointerEnter
{
    void PointerEnter(in Pointer pointer);
}

/// <summary>The finger left, was lifted, or what lay under it moved away.</summary>
public interface IPointerExit
{
    void PointerExit(in Pointer pointer);
}

/// <summary>Tells the one who was pressed of each move until the release.</summary>
public interface IPointerDrag
{
    void PointerDrag(in Pointer pointer);
}

/// <summary>The mouse wheel was turned over it. Positive steps show what lies further up.</summary>
public interface IPointerWheel
{
    void PointerWheel(in Pointer pointer, Vector2 steps);
}

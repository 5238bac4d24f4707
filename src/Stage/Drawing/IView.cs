namespace Stage.Drawing;

/// <summary>Someone who draws a part of each frame: a camera, a canvas of the interface.</summary>
public interface IView
{
    /// <summary>Views of a higher depth are drawn later, over the others.</summary>
    float Depth { get; }

    /// <summary>Draws in pixels of the phone. What it pushes it must pop.</summary>
    void Draw(Painter painter);
}

namespace Stage.Ui;

/// <summary>Where a canvas is seen.</summary>
public enum CanvasPlace
{
    /// <summary>On the screen, over the world.</summary>
    Screen,

    /// <summary>In front of a camera, filling what it shows, among the things of the world.</summary>
    Camera,

    /// <summary>In the world, where its node stands. Unless the node has a scale, one unit of the interface is one pixel of the play field.</summary>
    World,
}

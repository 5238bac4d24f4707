using System.Numerics;
using Stage.Nodes;

namespace Stage.Pointers;

/// <summary>What a finger did, and where.</summary>
/// <param name="Finger">0 for the mouse; the same number from the press to the release.</param>
/// <param name="Stamp">When it happened, in nanoseconds on the clock that the sound uses too, not when the frame noticed.</param>
/// <param name="Screen">On the phone's screen: 1080 x 1920 pixels from the bottom left.</param>
/// <param name="World">The same point in the coordinates of whatever was hit: the world through its camera, or the canvas.</param>
/// <param name="Hit">The collider or picture under the finger. On a drag or release it is the one that was pressed.</param>
public readonly record struct Pointer(int Finger, long Stamp, Vector2 Screen, Vector2 World, Component? Hit)
{
    /// <summary>Where the finger went down.</summary>
    public Vector2 PressedAt { get; init; }

    /// <summary>How far it moved on the screen since its last event.</summary>
    public Vector2 Moved { get; init; }
}

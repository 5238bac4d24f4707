using System.Numerics;

namespace Game.Gameplay.TapDriven;

/// <summary>One finger, as the notes remember it.</summary>
public class TouchCover(int fingerId)
{
    public TouchPhase phase = TouchPhase.Canceled;
    public Vector3 position;
    public int fingerId = fingerId;

    /// <summary>The note that the finger holds.</summary>
    public NoteMultiSyncOp3? Held { get; set; }

    public virtual void Reset() { }
}

using System.Numerics;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>A tap note outside the lanes, measured in pixels. Lessons let the first tap be tried on one.</summary>
public class NoteSimple : Component
{
    public bool isClickable = true;

    /// <summary>From its foot to its middle.</summary>
    public float centerNotePos;

    /// <inheritdoc cref="PerfectControl.StatusOf"/>
    public int GetModePerfect(Vector3 vecPerfect, Vector3 pressLocation) =>
        PerfectControl.StatusOf(vecPerfect.Y, pressLocation.Y, Node.Position.Y + centerNotePos);
}

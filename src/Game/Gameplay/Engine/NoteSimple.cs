using System.Numerics;
using Game.Config;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>A tap note outside the lanes, measured in pixels. Lessons let the first tap be tried on one.</summary>
public partial class NoteSimple : Component
{
    public bool isClickable = true;

    /// <summary>From its foot to its middle.</summary>
    public float centerNotePos;

    /// <returns>3 for a perfect press, 2 for a good one, 1 for all others.</returns>
    public int GetModePerfect(Vector3 vecPerfect, Vector3 pressLocation)
    {
        var config = ConfigManager.Instance.configs ?? new GameConfigModel();
        if (Math.Abs(vecPerfect.Y - pressLocation.Y) >= config.DISTANCE_WITH_NOTE) return PerfectControl.Bad;
        var distance = Math.Abs(vecPerfect.Y - (Node.Position.Y + centerNotePos));
        return distance < config.DISTANCE_PERFECT ? PerfectControl.Perfect
            : distance < config.DISTANCE_GOOD ? PerfectControl.Good : PerfectControl.Bad;
    }
}

using System.Numerics;
using Stage.Nodes;

namespace Game.Ui.Songs;

/// <summary>The older list of songs. A lesson may follow it and point at what is to be tapped next.</summary>
public class SongListView : Component
{
    public int currentStep;

    /// <summary>Where the pointer belongs.</summary>
    public Vector2 posPoint;

    /// <summary>Told of each new place and step.</summary>
    public Action<Vector2, int>? setPosPointTutorial;
}

using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>The tile that starts a song from its saved checkpoint.</summary>
public partial class TileStartCheckPoint : TileStart
{
    /// <summary>The checkpoint at or below a number of stars: 3, 5 or 6, or -1 for none.</summary>
    public static int ClampCheckpointToEndLoop(int star) => star switch { >= 6 => 6, 5 => 5, >= 3 => 3, _ => -1 };

    public void SetSortingLayer(string layer)
    {
        if (sprite != null) sprite.Layer = layer;
        if (UI != null) UI.Layer = layer;
    }

    [Template(nameof(TileStartCheckPoint))]
    private static void Build(Node node) => TileStart.Build<TileStartCheckPoint>(node, "tiles/start-checkpoint");
}

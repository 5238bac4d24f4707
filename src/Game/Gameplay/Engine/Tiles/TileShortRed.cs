using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>A red tile of one tile's height.</summary>
public sealed class TileShortRed : TileRed
{
    [Template(nameof(TileShortRed))]
    private static void Build(Node node) => BuildParts(node.Add<TileShortRed>(), "tiles/red-short");
}

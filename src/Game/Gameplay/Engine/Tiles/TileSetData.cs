using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Carries a tile set on the root of what was loaded with it.</summary>
public sealed class TileSetData : Component
{
    public TileSet tileSet = new();
}

using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>One tile set in the strip that offers them before the song.</summary>
public partial class TileSetItem : Component
{
    public TileSet? _tileSet;
}

using System.Numerics;

namespace Game.Gameplay.Engine;

/// <summary>Decides whether it is a tile's turn to be hit.</summary>
public interface ICheckHitTile
{
    bool ShoudBeCountAsHit(TileBase tile, Vector2 worldPosition);
}

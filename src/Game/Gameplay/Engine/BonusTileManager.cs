using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Puts boxes beside tiles and counts those that are tapped.</summary>
public sealed partial class BonusTileManager : Component
{
    /// <summary>Raised by a box that is tapped.</summary>
    public static Action<TileBonus>? OnTileBonus_Hit;
}

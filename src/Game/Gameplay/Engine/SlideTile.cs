namespace Game.Gameplay.Engine;

/// <summary>A tile whose path the finger follows.</summary>
public abstract partial class SlideTile : TileBase
{
    /// <summary>The lane at the end of each part of the path. The engine lays it before it sets the tile up.</summary>
    public readonly List<int> intSegLane = [];
}

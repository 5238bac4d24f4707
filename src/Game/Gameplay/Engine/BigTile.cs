namespace Game.Gameplay.Engine;

/// <summary>A wide tile that is tapped several times.</summary>
public abstract partial class BigTile : TileBase;

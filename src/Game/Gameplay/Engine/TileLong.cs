namespace Game.Gameplay.Engine;

/// <summary>A tile that is held.</summary>
public abstract partial class TileLong : TileBase;

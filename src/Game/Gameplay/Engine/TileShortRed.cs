namespace Game.Gameplay.Engine;

/// <summary>A red tile that is tapped.</summary>
public abstract partial class TileShortRed : TileBase;

namespace Game.Gameplay.Engine;

/// <summary>A long red tile.</summary>
public abstract partial class TileLongRed : TileBase;

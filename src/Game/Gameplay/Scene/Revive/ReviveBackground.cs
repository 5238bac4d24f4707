using Stage.Nodes;
using Stage.Pointers;

namespace Game.Gameplay.Scene;

/// <summary>The dimmed lanes around a revive tile.</summary>
public sealed class ReviveBackground : Component, IPointerClick
{
    public ReviveTile Tile { get; set; } = null!;

    void IPointerClick.PointerClick(in Pointer pointer) => Tile.OnBackgroundClick();
}

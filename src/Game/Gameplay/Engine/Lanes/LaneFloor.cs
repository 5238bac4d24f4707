using Stage.Nodes;
using Stage.Pointers;

namespace Game.Gameplay.Engine;

/// <summary>Lies behind the tiles and takes the presses that hit none of them.</summary>
public sealed class LaneFloor : Component, IPointerDown
{
    public GamePlayCore? engine;

    public void PointerDown(in Pointer pointer) => engine?.OnPointerDown_BackCollider(pointer);
}

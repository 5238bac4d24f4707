using System.Numerics;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;

namespace Game.App;

/// <summary>Grows a little under a finger.</summary>
public sealed class ScaleBtnEffect : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private const float Growth = 0.05f;
    private const float Seconds = 0.2f;

    private Vector2 currentScale = Vector2.One;

    /// <summary>What grows; the node itself when none is set.</summary>
    public Node? objBtnScale { get; set; }

    private Node Scaled => objBtnScale ?? Node;

    protected override void Created() => currentScale = Scaled.LocalScale;

    void IPointerDown.PointerDown(in Pointer pointer) => Grow(Growth);

    void IPointerEnter.PointerEnter(in Pointer pointer) => Grow(Growth);

    void IPointerUp.PointerUp(in Pointer pointer) => Grow(0);

    void IPointerExit.PointerExit(in Pointer pointer) => Grow(0);

    private void Grow(float by)
    {
        Tween.Stop(Scaled);
        Scaled.ScaleTo(currentScale + new Vector2(by), Seconds);
    }
}

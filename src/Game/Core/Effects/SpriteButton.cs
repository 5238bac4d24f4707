using System.Numerics;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;

namespace Game.Core;

/// <summary>A sprite in the world that gives way under the finger. Its node or one below needs a collider.</summary>
public sealed class SpriteButton : Component, IPointerDown, IPointerClick, IPointerExit
{
    /// <summary>What gives way; the node itself by default.</summary>
    public Node? objBtnScale;

    public Vector2 originScale = Vector2.One;
    public Vector2 scaleAdd = new(-0.1f, -0.1f);
    public float duration = 0.2f;

    public event Action? OnButtonClicked;

    private Node Moved => objBtnScale ?? Node;

    /// <summary>Takes the present scale as the one to come back to.</summary>
    public void Init() => originScale = Moved.LocalScale;

    void IPointerDown.PointerDown(in Pointer pointer) => ScaleTo(originScale + scaleAdd);

    void IPointerExit.PointerExit(in Pointer pointer) => ScaleTo(originScale);

    void IPointerClick.PointerClick(in Pointer pointer)
    {
        OnButtonClicked?.Invoke();
        ScaleTo(originScale);
    }

    private void ScaleTo(Vector2 scale)
    {
        Tween.Stop(Moved);
        Moved.ScaleTo(scale, duration);
    }
}

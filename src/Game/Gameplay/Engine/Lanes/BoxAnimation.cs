using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.Engine;

/// <summary>A box pops up where it stands, and is gone.</summary>
public sealed class BoxAnimation : Component
{
    private const float PlayTime = 1.2f, Height = 1.6f;

    /// <summary>It is idle.</summary>
    public bool canPlay = true;

    public void PlayAnm()
    {
        canPlay = false;
        Tween.Stop(Node);
        Node.LocalScale = new Vector2(0.4f);
        Node.MoveLocalYTo(Node.LocalPosition.Y + Height, PlayTime).Ease(Ease.OutCubic);
        Node.ScaleTo(1, PlayTime / 3).Ease(Ease.OutBack);
        Tween.Call(PlayTime, EndAnim, this);
    }

    public void EndAnim()
    {
        canPlay = true;
        Node.LocalScale = Vector2.Zero;
    }
}

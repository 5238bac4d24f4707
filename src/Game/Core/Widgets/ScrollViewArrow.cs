using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Core;

/// <summary>Shows a bobbing arrow while there is more of a list below.</summary>
public sealed class ScrollViewArrow : Component
{
    private const float end = 0.01f;
    private Vector2 place;

    public Box arrow = null!;
    public ScrollView scrollView = null!;

    protected override void Enabled()
    {
        place = arrow.Position;
        arrow.MoveYTo(place.Y - 5, 0.5f).Loop(-1, swing: true);
        scrollView.JumpTo(Vector2.Zero);
    }

    protected override void Disabled()
    {
        Tween.Stop(arrow);
        arrow.Position = place;
    }

    /// <summary>Looks each frame, since a list also grows while its rows load.</summary>
    protected override void LateUpdate()
    {
        var length = scrollView.End.Y;
        arrow.Node.IsOn = length > 0 && 1 - scrollView.Offset.Y / length > end;
    }
}

using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Core;

/// <summary>Offers a button that leads back to the top of a list, once the player scrolls up again from far below.</summary>
public sealed class BackToTopController : Component
{
    private const float top = 0.99f;
    private const float farBelow = 0.9f;
    private float beginDragPosition;
    private bool wasDragged;
    private Tween? scrolling;

    public ScrollView scrollRect = null!;
    public Button backToTopButton = null!;
    public float scrollToTopDuration = 0.5f;

    public bool isButtonVisible => backToTopButton.Node.IsOn;

    /// <summary>From 1 at the top to 0 at the end.</summary>
    private float Position => scrollRect.End.Y > 0 ? 1 - scrollRect.Offset.Y / scrollRect.End.Y : 1;

    protected override void Started()
    {
        backToTopButton.Node.IsOn = false;
        backToTopButton.Clicked += ScrollToTop;
        scrollRect.Scrolled += HideAtTop;
    }

    protected override void Update()
    {
        if (scrollRect.IsDragged == wasDragged)
            return;

        wasDragged = scrollRect.IsDragged;
        if (wasDragged)
            beginDragPosition = Position;
        else if (Position < beginDragPosition)
            backToTopButton.Node.IsOn = false;
        else if (Position < farBelow)
            backToTopButton.Node.IsOn = true;
    }

    protected override void Destroyed()
    {
        backToTopButton.Clicked -= ScrollToTop;
        scrollRect.Scrolled -= HideAtTop;
    }

    private void HideAtTop()
    {
        if (Position > top)
            backToTopButton.Node.IsOn = false;
    }

    private void ScrollToTop()
    {
        backToTopButton.Node.IsOn = false;
        if (scrolling is not { IsOver: false })
            scrolling = scrollRect.ScrollTo(Vector2.Zero, scrollToTopDuration).Ease(Ease.Linear);
    }
}

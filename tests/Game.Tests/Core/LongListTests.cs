/*
 * Checks two helpers of a long scrolling list: the button that leads back to the top and the arrow
 * that hints at more below. The constructor builds a canvas with a list, both helpers and their
 * targets; the tests then drag, tap or jump and look at which nodes are on.
 */
using System.Numerics;
using Game.Core;
using Stage.Ui;

namespace Game.Tests.Core;

public sealed class LongListTests : IDisposable
{
    private readonly TouchStage stage = new();
    private readonly ScrollView view;
    private readonly Box arrow;
    private readonly Button button;

    public LongListTests()
    {
        var canvas = stage.Canvas.Node;
        view = canvas.AddBox("List").Fill().With<ScrollView>();
        // Far taller than the screen, so that the drags below do not reach the end.
        view.Content.Height = 20_000;
        arrow = canvas.AddBox("Arrow").Place(Anchor.Bottom, 0, 40, 60, 60);
        button = canvas.AddBox("Top").Place(Anchor.BottomRight, -40, 40, 200, 200).With<Button>();
        canvas.Add<ScrollViewArrow>(it => (it.arrow, it.scrollView) = (arrow, view));
        canvas.Add<BackToTopController>(it => (it.backToTopButton, it.scrollRect) = (button, view));
        stage.Frames();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Scrolling_up_again_offers_the_way_back_to_the_top()
    {
        button.Node.IsOn.ShouldBeFalse();
        for (var i = 0; i < 4; i++)
            stage.Drag(new Vector2(500, 400), new Vector2(0, 1200));
        // Lets the list come to rest, so the button is judged after the scrolling down is over.
        stage.Seconds(2);
        button.Node.IsOn.ShouldBeFalse();

        stage.Drag(new Vector2(500, 1000), new Vector2(0, -200), seconds: 1);
        button.Node.IsOn.ShouldBeTrue();

        stage.Tap("Top");
        button.Node.IsOn.ShouldBeFalse();
        stage.Seconds(0.25);
        // After a quarter of a second the list must still be on its way, and after three quarters
        // at the top: it glides and does not jump.
        view.Offset.Y.ShouldBeGreaterThan(100);
        stage.Seconds(0.5);
        view.Offset.Y.ShouldBe(0);
    }

    [Fact]
    public void An_arrow_shows_until_the_end_is_reached()
    {
        arrow.Node.IsOn.ShouldBeTrue();
        view.JumpTo(view.End);
        stage.Frames();
        arrow.Node.IsOn.ShouldBeFalse();
    }
}

using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Tweens;
using Stage.Ui;

namespace Stage.Tests.Drawing;

/// <summary>A picture that stands still is drawn once, and whatever changes it is seen at once.</summary>
public sealed class RestTests : IDisposable
{
    private readonly TouchStage stage = new(0.1f);
    private readonly Label label;

    public RestTests()
    {
        label = stage.Canvas.Node.AddBox("Words").PlaceMiddle(Anchor.Middle, 0, 0, 400, 200).With<Label>(static it => it.Text = "still");
        stage.Seconds(1);
    }

    public void Dispose() => stage.Dispose();

    private static Display Display => Screen.Display!;

    [Fact]
    public void A_scene_that_stands_still_is_not_drawn_and_rests()
    {
        Display.HasDrawn.ShouldBeFalse();
        Loop.IsAtRest.ShouldBeTrue();
    }

    [Theory]
    [InlineData("text")]
    [InlineData("colour")]
    [InlineData("place")]
    [InlineData("tween")]
    [InlineData("resized")]
    [InlineData("uncovered")]
    public void Each_change_is_drawn_in_the_next_frame(string change)
    {
        switch (change)
        {
            case "text": label.Text = "moved"; break;
            case "colour": label.Colour = Tint.Black; break;
            case "place": label.Node.LocalPosition += Vector3.UnitX; break;
            case "tween": label.Node.MoveTo(new Vector3(300, 0, 0), 1); stage.Frames(); break;
            case "resized": Screen.Resize(120, 200); break;
            case "uncovered": Display.Redraw(); break;
        }
        stage.Frames();
        Display.HasDrawn.ShouldBeTrue();
        Loop.IsAtRest.ShouldBeFalse();
    }

    [Fact]
    public void Nothing_is_drawn_while_nobody_can_see_it()
    {
        Display.IsSeen = false;
        label.Text = "unseen";
        stage.Frames();
        Display.HasDrawn.ShouldBeFalse();
        Display.IsSeen = true;
        stage.Frames();
        Display.HasDrawn.ShouldBeTrue();
    }

    [Fact]
    public void Work_from_other_threads_wakes_the_game()
    {
        var calls = 0;
        MainQueue.Sleeper = () => calls++;
        MainQueue.Post(static () => { });
        MainQueue.Sleeper = null;
        calls.ShouldBe(1);
    }
}

using Game.Gameplay.Scene;
using Stage.Ui;

namespace Game.Tests.Gameplay;

public sealed class CountdownTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(false, "timeout")]
    [InlineData(true, "yes")]
    public void The_endless_question_takes_one_answer_or_gives_up(bool answers, string outcome)
    {
        var node = stage.Scene.Add("Question");
        var question = node.Add<UIEndLessModePopup>(it =>
            (it.countdownText, it.panelButton) = (node.AddBox("Seconds").Node.Add<Label>(), node.AddBox("Buttons").Node));
        var heard = new List<string>();
        question.Show(() => heard.Add("yes"), () => heard.Add("no"), () => heard.Add("timeout"));
        stage.Seconds(2.5);
        question.countdownText.Text.ShouldBe("2");
        if (answers) question.OnPlay();
        stage.Seconds(5);
        heard.ShouldBe([outcome]);
        node.IsOn.ShouldBeFalse();
    }

    [Fact]
    public void A_countdown_steps_to_zero_and_one_that_was_replaced_never_ends()
    {
        var node = stage.Scene.Add("Countdown");
        var view = node.Add<CountdownView>(it =>
            (it.lbCountdown, it.spriteCountdown) = (node.AddBox("Seconds").Node.Add<Label>(), node.AddBox("Ring").Node.Add<Image>()));
        var ends = new List<int>();
        view.DoCountdown(8, 1, () => ends.Add(1));
        stage.Seconds(1.5);
        view.DoCountdown(8, 1, () => ends.Add(2));
        view.lbCountdown.Text.ShouldBe("8");
        stage.Seconds(7.5);
        (view.lbCountdown.Text, ends.Count).ShouldBe(("1", 0));
        stage.Seconds(0.7);
        (view.lbCountdown.Text, view.spriteCountdown.FillAmount).ShouldBe(("0", 1f));
        ends.ShouldBe([2]);
    }
}

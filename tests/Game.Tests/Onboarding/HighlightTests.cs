using Game.Core;
using Game.Onboarding;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Onboarding;

/// <summary>The queue that explains one button after another.</summary>
public sealed class HighlightTests : IDisposable
{
    private readonly SceneRig rig = new();
    private readonly List<string> heard = [];
    private readonly Box first, second;

    public HighlightTests()
    {
        var canvas = SceneTree.KeptScene.Add("Buttons").Add<Canvas>().Node;
        (first, second) = (canvas.AddBox("First").PlaceMiddle(Anchor.Middle, 0, 0, 200, 100), canvas.AddBox("Second").PlaceMiddle(Anchor.TopRight, -60, -60, 100, 100));
        foreach (var button in (Box[])[first, second]) button.Node.Add<Button>().OnClick(() => heard.Add("pressed " + button.Node.Name));
    }

    private static OnboardingManager Manager => OnboardingManager.Instance;

    private static Box Panel => Manager.Node.FindBelow("Panel")!.Box();

    public void Dispose() => rig.Dispose();

    [Fact]
    public void A_closed_queue_takes_nothing()
    {
        Ask(first);
        rig.Seconds(1);
        Manager.IsTaskRunning().ShouldBeFalse();
        heard.ShouldBeEmpty();
    }

    [Fact]
    public void Highlights_come_one_at_a_time_and_their_buttons_work()
    {
        Manager.CanShowOnboarding = true;
        Ask(first, 0.5f);
        Ask(second);
        Manager.Append(static () => throw new InvalidOperationException("a step that fails"), 0);
        Manager.Append(() => heard.Add("end"), 0);
        rig.Seconds(0.3);
        Panel.Node.IsOn.ShouldBeFalse("its delay is not over");
        rig.Seconds(1);
        heard.ShouldBe(["taken First", "taken Second", "shown First"]);

        first.Node.Get<Button>()!.Tap();
        rig.Seconds(0.5);
        heard[3..].ShouldBe(["tapped First", "pressed First", "shown Second"]);
        var words = Panel.Node.FindBelow("Tooltip")!.Box();
        (words.Position.X + words.Width / 2).ShouldBeLessThanOrEqualTo(Panel.Width + 0.1f, "words stay on the screen");

        Manager.Panel_OnClick();
        rig.Seconds(0.5);
        heard[^1].ShouldBe("end");
    }

    [Fact]
    public void Forgetting_all_during_a_delay_gives_the_screen_back()
    {
        Manager.CanShowOnboarding = true;
        Ask(first, 5);
        rig.Seconds(0.5);
        Manager.Node.FindBelow("Blocker")!.IsOn.ShouldBeTrue();
        Manager.ClearAll();
        rig.Seconds(0.1);
        Manager.Node.FindBelow("Blocker")!.IsOn.ShouldBeFalse();
        Manager.IsTaskRunning().ShouldBeFalse();
    }

    private void Ask(Box button, float delay = 0) => Manager.Append(new Highlight
    {
        rect = button,
        text = Words.Plain("What this is for"),
        delay = delay,
        onAppend = () => heard.Add("taken " + button.Node.Name),
        onShow = () => heard.Add("shown " + button.Node.Name),
        onHighlightClick = () => heard.Add("tapped " + button.Node.Name),
    });
}

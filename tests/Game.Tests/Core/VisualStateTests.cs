using Game.Core;

namespace Game.Tests.Core;

public sealed class VisualStateTests : IDisposable
{
    private readonly TestStage stage = new() { Step = 0.1 };
    private readonly List<string> heard = [];
    private float alpha;
    private string text = "";

    public void Dispose() => stage.Dispose();

    [Fact]
    public void States_are_shown_by_name_and_by_the_nearest_index()
    {
        var look = Look(0);
        look.SetState("third");
        (look.state, alpha, text).ShouldBe((2, 1, "c"));
        look.SetState("unknown");
        look.SetState(2);
        heard.ShouldBe(["before", "after"]);

        look.SetState(-1);
        (look.state, text).ShouldBe((0, "a"));
        look.SetState(9);
        look.state.ShouldBe(2);
        look.SetState(2, force: true);
        heard.Count.ShouldBe(8);
    }

    [Fact]
    public void A_transition_blends_and_ignores_others_until_it_is_over()
    {
        var look = Look(0.3f);
        look.SetState(2);
        look.state.ShouldBe(2);
        stage.Frames(2);
        alpha.ShouldBeInRange(0.1f, 0.9f);
        text.ShouldBe("a", "the first state shows by itself");
        look.SetState(1);
        heard.ShouldBe(["before"]);

        stage.Frames(3);
        (alpha, text).ShouldBe((1, "c"));
        heard.ShouldBe(["before", "after"]);
        look.SetState(1);
        look.state.ShouldBe(1);
    }

    [Fact]
    public void A_place_between_states_mixes_what_can_be_mixed()
    {
        Look(0).SetState2(1.25f);
        (alpha, text).ShouldBe((0.25f, "c"));
    }

    private VisualState Look(float seconds)
    {
        var look = stage.Scene.Add("Button").Add<VisualState>(look => look
            .States("first", "second", "third")
            .Blend(value => alpha = value, 0, 0, 1)
            .Set(value => text = value, "a", "b", "c")
            .Transition(seconds));
        look.OnBeforeChange += () => heard.Add("before");
        look.OnAfterChange += () => heard.Add("after");
        return look;
    }
}

using System.Numerics;
using Game.Core;
using Game.Onboarding;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Onboarding;

/// <summary>Pages that follow the finger and settle on one of them.</summary>
public sealed class SnapScrollViewTests : IDisposable
{
    private static readonly Vector2 pressed = new(500, 900);

    private readonly SceneRig rig = new();
    private readonly SnapScrollView pager;

    public SnapScrollViewTests()
    {
        var place = SceneTree.KeptScene.Add("Pager").Add<Canvas>().Node.AddBox("Pages").Fill();
        pager = place.Node.Add<SnapScrollView>(static it => it.snap = true);
        foreach (var name in (string[])["a", "b", "c"]) pager.AddChild(place.AddBox(name).Node.Add<VisualState>(static look => look.States("BEFORE", "HERE", "AFTER")));
        pager.Init(["a", "c", "missing", "b"]);
    }

    public void Dispose() => rig.Dispose();

    /// <summary>From the page in the middle; a finger to the left goes on, and a little to the right is no wish to go back.</summary>
    [Theory]
    [InlineData(-5, 0, true, "b")]
    [InlineData(-400, 0, true, "b")]
    [InlineData(-400, 0, false, "c")]
    [InlineData(15, 0, true, "c")]
    [InlineData(30, 0, true, "a")]
    [InlineData(30, 100, true, "c")]
    public void A_drag_settles_on_a_page(float right, float up, bool allowNext, string expected)
    {
        pager.SetPage(1, 0);
        pager.GetCurrentPageName().ShouldBe("c");
        pager.allowNext = allowNext;
        pager.BeginDrag(pressed).ShouldBeTrue();
        pager.OnDrag(pressed + new Vector2(right, up));
        pager.OnEndDrag(pressed + new Vector2(right, up));
        rig.Seconds(0.6);
        pager.GetCurrentPageName().ShouldBe(expected);
        pager.progress.ShouldBe(MathF.Round(pager.progress));
    }

    [Fact]
    public void Pages_turn_by_themselves_up_to_the_last()
    {
        (pager.autoScroll, pager.timeAutoScroll) = (true, 1);
        pager.Init(["a", "b", "c"]);
        rig.Seconds(1.6);
        pager.GetCurrentPageName().ShouldBe("b");
        rig.Seconds(5);
        pager.GetCurrentPageName().ShouldBe("c");
    }
}

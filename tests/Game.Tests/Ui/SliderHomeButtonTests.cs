/*
 * Builds the home button with two ways to play and lets ten seconds pass, to see that the shown
 * one changes and that they never stand there together at the end.
 */
using Game.Kit;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class SliderHomeButtonTests
{
    [Fact]
    public void The_ways_to_play_take_turns()
    {
        using var rig = new SceneRig();
        Preferences.SetInt("CACHE_AB_TEST_BTNPLAYHOME", 1);
        var list = SceneTree.KeptScene.Add("Canvas").Add<Canvas>().Node.AddBox("List").Fill();
        SliderHomeButton.Build(list, ("31", "play", static () => { }), ("Tab.Battle", "swords", static () => { }));
        var ways = list.Node.GetBelow<SliderHomeButton>()!;
        rig.Seconds(1);
        var first = ways.currentIndexObj;
        rig.Seconds(9);
        // Two ways have the indexes 0 and 1, so 1 - first is the other one.
        ways.currentIndexObj.ShouldBe(1 - first);
        list.Node.GetAllBelow<ActionButton>(hidden: false).Count.ShouldBe(1);
    }
}

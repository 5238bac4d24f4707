using Game.Config;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;
using static Game.Ui.Menu.PosCache;

namespace Game.Tests.Ui;

/// <summary>What the older menus move their panels with.</summary>
public sealed class OlderMenuTests
{
    [Theory]
    [InlineData(MergeSceneType.SONGLIST, false, CENTER, RIGHT, RIGHT, LEFT)]
    [InlineData(MergeSceneType.SONGLIST, true, CENTER, RIGHT, RIGHT, RIGHT)]
    [InlineData(MergeSceneType.SOCIAL, true, LEFT, CENTER, LEFT, RIGHT)]
    [InlineData(MergeSceneType.ONLINE, false, LEFT, RIGHT, CENTER, RIGHT)]
    [InlineData(MergeSceneType.SEARCH, true, LEFT, LEFT, LEFT, CENTER)]
    public void The_open_tab_is_in_the_middle_and_the_others_beside_it(MergeSceneType tab, bool isAnimated, params PosCache[] places)
    {
        using var rig = new SceneRig();
        var menu = SceneTree.KeptScene.Add("Tabs");
        var driver = menu.Add<AnimControllerUGUI>();
        var panels = Enumerable.Range(0, 4).Select(i => new Node("Panel" + i, menu).Add<AnimHorizontal>()).ToArray();
        driver.SetAnimSong(panels[0]);
        driver.SetAnimSocial(panels[1]);
        driver.SetAnimOnline(panels[2]);
        driver.SetAnimSearch(panels[3]);
        if (isAnimated) driver.OnChangeScene(tab);
        else driver.SetDefault(tab);
        panels.Select(static panel => panel.posCacheType).ShouldBe(places);
        menu.Destroy();
    }

    [Fact]
    public void A_button_rests_a_quarter_of_a_second_after_each_press()
    {
        using var rig = new SceneRig();
        var timer = SceneTree.KeptScene.Add("Timer").Add<TimerSwichBtnMenu>();
        timer.StartTimer().ShouldBeTrue();
        rig.Seconds(0.1);
        timer.StartTimer().ShouldBeFalse();
        rig.Seconds(0.2);
        timer.StartTimer().ShouldBeTrue();
        timer.Node.Destroy();
    }
}

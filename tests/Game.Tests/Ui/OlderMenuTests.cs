/*
 * Checks three things the older menus rely on: where AnimControllerUGUI places the four tab
 * panels, how OlderMenu stacks side screens over tabs, and how TimerSwichBtnMenu holds back quick
 * presses. The first and last build bare nodes in the kept scene and destroy them at the end. The
 * walk through the menu runs against both ways of opening it and judges by what is really on the
 * screen, not only by the menu's own record.
 */
using System.Numerics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;
using static Game.Ui.Menu.PosCache;

namespace Game.Tests.Ui;

/// <summary>What the older menus move their panels with.</summary>
public sealed class OlderMenuTests
{
    /// <summary>
    /// The places are listed in the order song list, social, online, search. For the song list the
    /// way of opening matters: SetDefault puts the search on the left, OnChangeScene on the right.
    /// </summary>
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Side_screens_rise_over_any_tab_and_the_back_key_leads_step_by_step_to_the_songs(bool isOldest)
    {
        using var rig = new SceneRig();
        if (isOldest) MergeSceneUI.Open();
        else SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_1, MergeSceneType.SONGLIST);
        rig.Until(static () => SceneTree.Find<OlderMenu>(hidden: false) != null, "the menu");
        var menu = SceneTree.Find<OlderMenu>()!;
        rig.Seconds(0.5);
        menu.OpenObjecScene(MergeSceneType.SOCIAL, null);
        // Asked for while the first move is still running, so it is dropped and not queued: a
        // second later social is still the panel in sight.
        menu.OpenObjecScene(MergeSceneType.SEARCH, null);
        menu.OpenPanel.ShouldBe(MergeSceneType.SOCIAL, "one move at a time");
        rig.Seconds(1);
        InSight().ShouldBe([MergeSceneType.SOCIAL]);

        // The settings open over the challenges, so a stack of two side screens lies on the social
        // tab.
        foreach (var side in (MergeSceneType[])[MergeSceneType.CHALLENGE, MergeSceneType.SETTING])
        {
            menu.OpenSide(side);
            rig.Seconds(1.2);
            InSight().ShouldBe([side]);
        }
        // Back undoes one layer at a time: settings to challenges, then social, then the songs.
        // From the songs, one more press asks about leaving.
        foreach (var expected in (MergeSceneType[])[MergeSceneType.CHALLENGE, MergeSceneType.SOCIAL, MergeSceneType.SONGLIST])
        {
            menu.OnKeyBack();
            rig.Seconds(1.2);
            InSight().ShouldBe([expected]);
        }
        menu.OnKeyBack();
        rig.Seconds(0.5);
        SV_Root.Instance.HavePopup().ShouldBeTrue("leaving the game is asked for");

        // A panel counts only if it is visible and at least one direct child has its centre on the
        // screen, so panels parked beside the screen are left out.
        MergeSceneType[] InSight() => [.. menu.Node.GetAllBelow<ObjecSceneType>()
            .Where(static panel => panel.Node.IsVisible && panel.Node.Children.Any(static piece => IsOnScreen(piece.Box().OnScreen.Center)))
            .Select(static panel => panel.type)];

        static bool IsOnScreen(Vector2 point) => point.X > 0 && point.X < Screen.Width && point.Y > 0 && point.Y < Screen.Height;
    }

    [Fact]
    public void A_button_rests_a_quarter_of_a_second_after_each_press()
    {
        using var rig = new SceneRig();
        var timer = SceneTree.KeptScene.Add("Timer").Add<TimerSwichBtnMenu>();
        timer.StartTimer().ShouldBeTrue();
        rig.Seconds(0.1);
        timer.StartTimer().ShouldBeFalse();
        // This is 0.3 seconds after the accepted press but only 0.2 after the refused one. Being
        // accepted shows that a refused press does not prolong the rest.
        rig.Seconds(0.2);
        timer.StartTimer().ShouldBeTrue();
        timer.Node.Destroy();
    }
}

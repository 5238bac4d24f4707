/*
 * Opens large views in a full scene rig and samples them in steps of 0.05 seconds, so that a scale
 * or fade in the middle of an animation is caught and not just its end. Rewards go through
 * SceneManager and pages through SV_Root, yet both land in the same stack, which is why a question
 * can dim a page and closing it gives the page back.
 */
using System.Numerics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.App;

/// <summary>What fills the screen fades; only small cards may grow.</summary>
public sealed class WholeScreenViewTests
{
    [Fact]
    public void A_reward_comes_and_goes_in_its_full_size()
    {
        using var rig = new SceneRig();
        SceneManager.Instance.OpenPopup(Scenes.CongratBadgePopup, new CongratBadgePopupData([new ConfigBadgeItem { name = "Badge" }]));
        var reward = SceneTree.Find<CongratBadgePopup>()!;
        ShouldStayWhole();
        reward.OnButtonClaim();
        ShouldStayWhole();
        SceneTree.Find<CongratBadgePopup>(hidden: false).ShouldBeNull();

        // Watches half a second. The reward may be disposed while it closes, so its node is read
        // only as long as it is alive.
        void ShouldStayWhole()
        {
            for (var i = 0; i < 10; i++)
            {
                rig.Seconds(0.05);
                if (reward.IsAlive()) reward.Node.LocalScale.ShouldBe(Vector2.One);
            }
        }
    }

    [Fact]
    public void A_page_over_the_map_opens_in_its_full_size()
    {
        using var rig = new SceneRig();
        SV_Root.Instance.LoadPopup(OwnMusicPage.Name);
        for (var i = 0; i < 10; i++)
        {
            rig.Seconds(0.05);
            SceneTree.FindNode(OwnMusicPage.Name)!.LocalScale.ShouldBe(Vector2.One);
        }
    }

    [Fact]
    public void A_page_stays_in_sight_behind_a_question_and_is_itself_again_afterwards()
    {
        using var rig = new SceneRig();
        var views = SV_Root.Instance;
        views.LoadPopup(OwnMusicPage.Name);
        SceneManager.Instance.Tell("325", "325");
        var page = SceneTree.FindNode(OwnMusicPage.Name)!;
        // The fader is a sibling of the page; whether it dims the page depends on which of the two
        // canvases has the higher order.
        var fader = page.Parent!.FindBelow("Fader")!;
        rig.Seconds(1);
        ShouldStand(isDimmed: true);

        // Another page hides it, and the question with it; both are back when that one closes.
        SceneManager.Instance.OpenPopup(Scenes.ChooseLanguagePopUp);
        rig.Seconds(1);
        page.IsVisible.ShouldBeFalse();
        views.Close();
        rig.Seconds(1);
        ShouldStand(isDimmed: true);

        views.Close();
        // The page was in sight all along, so it must not fade in again: its alpha has to be 1 at
        // every step, not just at the end.
        for (var i = 0; i < 10; i++)
        {
            rig.Seconds(0.05);
            (page.IsVisible, page.Get<Group>()!.Alpha).ShouldBe((true, 1));
        }
        ShouldStand(isDimmed: false);

        // It may go while a question lies over it.
        SceneManager.Instance.Tell("325", "325");
        // Closing by name takes the page out from below, and the question stays on top as the
        // current pop-up.
        views.Close(OwnMusicPage.Name);
        rig.Seconds(1);
        (page.IsVisible, views.CurrentPopup).ShouldBe((false, nameof(Scenes.MessagePopup)));
        views.Close();
        rig.Seconds(1);
        (views.HavePopup(), fader.IsOn).ShouldBe((false, false));

        // The fader is on and opaque in both cases. With a question open it is drawn above the
        // page, otherwise not.
        void ShouldStand(bool isDimmed) =>
            (page.IsVisible, page.Get<Group>()!.Alpha, fader.IsOn, fader.Get<Group>()!.Alpha, fader.Get<Canvas>()!.Order > page.Get<Canvas>()!.Order)
                .ShouldBe((true, 1, true, 1, isDimmed));
    }
}

using Game.App;
using Game.Config;
using Game.Core;
using Game.LiveOps;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.App;

/// <summary>What the player sees of the navigation, pressed where a finger would.</summary>
public sealed class PopUpTests : IDisposable
{
    private readonly TouchStage stage = new(0.25f);
    private int taps;

    public PopUpTests()
    {
        Templates.Discover(typeof(SceneManager).Assembly);
        stage.Canvas.Node.AddBox("Behind").Fill().With<Button>().OnClick(() => taps++);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Whoever_wants_to_leave_is_asked_first()
    {
        SceneManager.Instance.QuitGame();
        stage.Seconds(1);
        stage.Tap("MessageBoxPopupNew/Group/Card/Panel");
        stage.Tap("No");
        stage.Seconds(1);
        (SV_Root.Instance.HavePopup(), Loop.IsQuitting, taps).ShouldBe((false, false, 0));

        stage.Tap("Behind");
        taps.ShouldBe(1);
        SceneManager.Instance.QuitGame();
        stage.Seconds(1);
        stage.Tap("Yes");
        Loop.IsQuitting.ShouldBeTrue();
    }

    [Fact]
    public void A_question_that_closes_by_itself_leaves_the_next_one_alone()
    {
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopupNew, new MessageBoxDataModel("Brief", null) { timeAutoClose = 2 });
        stage.Seconds(1.5);
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopupNew, new MessageBoxDataModel("Lasting", null));
        stage.Seconds(3);
        SV_Root.Instance.HavePopup().ShouldBeTrue();
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopupNew, new MessageBoxDataModel("Brief", null) { timeAutoClose = 2 });
        stage.Seconds(3);
        SV_Root.Instance.HavePopup().ShouldBeFalse();
    }

    [Fact]
    public void A_second_tap_on_a_closing_pop_up_closes_nothing_else()
    {
        SceneManager.Instance.OpenPopup(Scenes.MessagePopup);
        stage.Seconds(1);
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopupNew, new MessageBoxDataModel("Sure?", null));
        stage.Seconds(1);
        var close = TouchStage.MiddleOf(SceneTree.FindNode("MessageBoxPopupNew")!.FindBelow("Close")!);
        stage.Tap(close);
        stage.Tap(close);
        stage.Seconds(1);
        SV_Root.Instance.CurrentPopup.ShouldBe("MessagePopup");
    }

    [Fact]
    public void The_loading_overlay_holds_touches_off_until_it_is_hidden_or_its_time_is_out()
    {
        SceneTree.KeptScene.Add("Stack").Add<SSSceneManager>(stack => stack.m_LoadingSceneName = LoadingOverlay.SceneName);
        stage.Frames(3);
        var late = 0;
        SceneManager.Instance.SetLoadingVisible(true, 3, () => late++);
        SceneManager.Instance.SetLoadingVisible(true, 3, () => late++);
        stage.Frames();
        Touch().ShouldBe(0);
        SceneManager.Instance.SetLoadingVisible(false);
        stage.Frames();
        Touch().ShouldBe(0, "one of two is still shown");
        SceneManager.Instance.SetLoadingVisible(false);
        stage.Frames();
        Touch().ShouldBe(1);

        SceneManager.Instance.SetLoadingVisible(true, 3, () => late++);
        stage.Seconds(3.1);
        Touch().ShouldBe(2);
        (late, SceneManager.Instance.blockBackBtn).ShouldBe((1, false));

        // Of two that overlap each has a time of its own, and Escape reaches nothing below.
        SceneManager.Instance.OpenPopup(Scenes.MessagePopup);
        SceneManager.Instance.SetLoadingVisible(true, 1, () => late++);
        SceneManager.Instance.SetLoadingVisible(true, 3, () => late++);
        stage.Seconds(2);
        (late, SceneManager.Instance.GetIsLoadingShield()).ShouldBe((2, true));
        SceneManager.Instance.PressBack();
        SV_Root.Instance.HavePopup().ShouldBeTrue();
        stage.Seconds(2);
        (late, SceneManager.Instance.GetIsLoadingShield()).ShouldBe((3, false));
        SceneManager.Instance.PressBack();
        SV_Root.Instance.HavePopup().ShouldBeFalse();
    }

    [Fact]
    public void Notices_of_badges_leave_by_themselves_and_take_no_touches()
    {
        var badge = new ConfigBadgeItem { id = "song_trekker_2", name = "Song Trekker: Wanderer", amountToUnlock = 4 };
        SV_Root.Instance.ShowNotifyUnlockBadge(badge, 3);
        SV_Root.Instance.ShowNotifyUnlockBadge(badge, 4);
        stage.Seconds(2);
        var notices = SceneTree.FindNode("Notifications")!.Children;
        notices.Count.ShouldBe(2);
        stage.Tap(TouchStage.MiddleOf(notices[0]));
        taps.ShouldBe(1);
        stage.Seconds(3);
        notices.ShouldBeEmpty();
    }

    private int Touch()
    {
        stage.Tap(new System.Numerics.Vector2(540, 300));
        return taps;
    }
}

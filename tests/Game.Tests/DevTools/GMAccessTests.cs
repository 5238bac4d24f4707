using System.Numerics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.DevTools;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.Tests.DevTools;

public sealed class GMAccessTests : IDisposable
{
    private const string Code = "246810";

    private readonly SceneRig rig = new();
    private readonly GMOpenFlow flow;
    private readonly ZelGlobalConfig config = ConfigManager.Instance.configsFrb!.globalConfig;

    public GMAccessTests()
    {
        GMOpenFlow.Lock();
        (config.enableFlowOpenGM, config.passwordGM) = (true, Code);
        flow = SceneTree.KeptScene.Add("Hidden").Add<GMOpenFlow>();
    }

    public void Dispose() => rig.Dispose();

    [Fact]
    public void The_tenth_tap_asks_for_the_code_and_only_the_right_one_opens_the_panel()
    {
        Tap(9);
        SV_Root.Instance.HavePopup().ShouldBeFalse();
        Tap(1);
        Answer("246810 ");
        SV_Root.Instance.CurrentPopup.ShouldBe(nameof(Scenes.MessagePopup));
        Labels().ShouldContain("Wrong password!");
        GMPanel.IsShown.ShouldBeFalse();

        SV_Root.Instance.CloseAllPopup();
        Tap(1);
        Answer(Code);
        GMPanel.IsShown.ShouldBeTrue();

        GMPanel.Instance.ShowGM(false);
        Tap(1);
        GMPanel.IsShown.ShouldBeTrue("the code is asked for once a run");
    }

    [Fact]
    public void Who_approves_songs_does_not_get_at_the_other_tools()
    {
        GMPanel.Instance.Open<GMApprovalProcess>();
        GMPanel.Instance.Back();
        PressTop(3);
        GMPanel.IsShown.ShouldBeFalse();

        config.passwordGM = "";
        Tap(10);
        GMPanel.Instance.ShowGM(false);
        PressTop(2);
        GMPanel.IsShown.ShouldBeFalse();
        rig.Seconds(1);
        PressTop(3);
        GMPanel.IsShown.ShouldBeTrue();
    }

    [Fact]
    public void Without_the_published_switch_no_tap_opens_anything()
    {
        config.enableFlowOpenGM = false;
        Tap(30);
        flow.OnButtonClick(1);
        SV_Root.Instance.HavePopup().ShouldBeFalse();
    }

    [Fact]
    public void The_space_key_is_for_developers_and_never_in_a_song()
    {
        config.passwordGM = "";
        rig.Key(Key.Space, true);
        GMPanel.IsShown.ShouldBeFalse();

        SceneTree.KeptScene.Add("Keys").Add<GMOpenFlow>(static it => it.useGesture = true);
        rig.Open(SceneRig.Song(4));
        rig.Key(Key.Space, true);
        GMPanel.IsShown.ShouldBeFalse();
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        rig.Until(static () => SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3, "the map");
        rig.Key(Key.Space, true);
        GMPanel.IsShown.ShouldBeTrue();
    }

    [Fact]
    public void Ten_circles_in_one_go_count_and_a_lift_begins_anew()
    {
        var gesture = new CircleGesture();
        Draw(gesture, 7).ShouldBeFalse();
        gesture.Follow(null);
        Draw(gesture, 7).ShouldBeFalse();
        Draw(gesture, 2).ShouldBeTrue();
    }

    private static bool Draw(CircleGesture gesture, int circles)
    {
        var isDone = false;
        for (var i = 0; i < circles * 60; i++) isDone |= gesture.Follow(new Vector2(540, 960) + 250 * new Vector2(MathF.Cos(i * MathF.Tau / 60), MathF.Sin(i * MathF.Tau / 60)));
        return isDone;
    }

    private void PressTop(int times)
    {
        for (var i = 0; i < times; i++)
        {
            PointerHub.Press(0, new Vector2(540, 1900), 0);
            PointerHub.Release(0, new Vector2(540, 1900), 0);
            rig.Seconds(0.1);
        }
    }

    private void Tap(int times)
    {
        for (var i = 0; i < times; i++) flow.OnButtonClick(0);
        rig.Seconds(0.6);
    }

    private void Answer(string typed)
    {
        var popup = SceneTree.Find<PasswordPopup>(hidden: false)!;
        popup.Node.GetBelow<TextField>()!.Text = typed;
        popup.OnYesBtnClicked();
        rig.Seconds(0.6);
    }

    private static IEnumerable<string> Labels() => SceneTree.FindAll<Label>(hidden: false).Select(static label => label.Text);
}

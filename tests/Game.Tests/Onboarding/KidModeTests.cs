using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Kit;
using Game.Onboarding;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Onboarding;

public sealed class KidModeTests : IDisposable
{
    private readonly SceneRig rig = new();
    private readonly List<string> heard = [];

    public KidModeTests()
    {
        AbtestController.Instance.listAllAbtestModel.Add(new AbTestModel { abName = nameof(ABName.AB_KID_MODE), focusOp = 0 });
        foreach (var kind in (MessageBusType[])[MessageBusType.SetSceneType, MessageBusType.SwitchGameMode, MessageBusType.ClearStateDiscovery])
            MessageBus.Instance.Subscribe(kind, message => heard.Add(((int)message.messageType).ToString()));
        AnalyticsHelper.Sent += Hear;
    }

    private static bool IsOn => ABTestManager.Instance.IsInKidMode;

    private static KidModeProfilePopup Profile => SceneTree.Find<KidModeProfilePopup>(hidden: false)!;

    public void Dispose()
    {
        AnalyticsHelper.Sent -= Hear;
        KidModeController.HasKidSongs = false;
        rig.Dispose();
    }

    [Fact]
    public void The_first_way_into_kid_mode_ends_with_a_name()
    {
        Switch();
        heard.ShouldBe(["kid_mode_activate 1", "2083", "2125", "2119"]);
        Says("1290");
        SceneTree.Find<MessagePopup>()!.OnNoBtnClicked();
        rig.Seconds(0.4);
        SV_Root.Instance.HavePopup().ShouldBeFalse();
        rig.Seconds(1);
        Says("1291");
        SV_Root.Instance.OnKeyBack();
        rig.Seconds(1);

        var name = Profile.Node.FindBelow("Name")!.GetBelow<TextField>()!;
        foreach (var (typed, expected) in (ReadOnlySpan<(string, string)>)[("A", "1284"), ("   ", "1283"), ("Thirteen char", "1284"), (" Ann ", "")])
        {
            name.Text = typed;
            Profile.CheckValidName(out var error).ShouldBe(expected.Length == 0);
            error.ShouldBe(expected);
        }
    }

    [Fact]
    public void Only_the_pin_leads_out_unless_it_is_lost()
    {
        KidModeController.IsIntroduced = true;
        Switch();
        DevicePasscode.IsInUse = true;
        Pin.Keep("1234");
        KidModeController.OnToggleValueChanged();
        rig.Seconds(1);
        Type("1243");
        SV_Root.Instance.OnKeyBack();
        rig.Seconds(1);
        (IsOn, SV_Root.Instance.HavePopup()).ShouldBe((true, false));

        KidModeController.OnToggleValueChanged();
        rig.Seconds(1);
        Type("1234");
        rig.Until(() => !KidModeController.HasKidSongs, "the whole game");
        rig.Seconds(2);

        Switch();
        DevicePasscode.OnEvaluatePolicyFinished(DevicePasscode.PASSCODE_NOT_SET);
        (IsOn, DevicePasscode.IsInUse).ShouldBe((false, false));
    }

    [Fact]
    public void After_a_song_the_menu_is_still_that_of_small_children()
    {
        Preferences.SetInt(PreferenceKeys.KidMode, 1);
        PopupSessionController.firstOpenSongList = KidModeController.HasKidSongs = PlayerDataService.Instance.isOnBoard1stHomeDone = true;
        SceneManager.Instance.RegisterPopupFlowShow(Scenes.DailyRewardPopUp, StackPopUpShowFlow.DailyRewardPopUp);
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.ONLINE);
        rig.Until(() => SceneTree.FindNode("TabHOME") != null, "the menu");
        rig.Seconds(2);
        (SceneTree.FindNode("TabHOME")!.IsVisible, SceneTree.FindNode("TabONLINE")?.IsVisible ?? false, SceneTree.FindNode("TabPROFILE")?.IsVisible ?? false).ShouldBe((true, false, false));
        (SceneTree.Find<ContentSceneController>()!.CurrentSceneType, SV_Root.Instance.HavePopup()).ShouldBe((MergeSceneType.HOME, false));
    }

    private void Switch()
    {
        KidModeController.OnToggleValueChanged();
        rig.Until(() => KidModeController.HasKidSongs, "kid mode");
        rig.Seconds(2);
    }

    private void Type(string digits)
    {
        var pad = SceneTree.Find<PasscodePopup>()!.Node;
        foreach (var digit in digits) rig.Press(pad, "Digit" + digit);
    }

    private static void Says(string key) => SceneTree.Find<MessagePopup>(hidden: false)!.Node.FindBelow("Said")!.Get<Label>()!.Text.ShouldBe(Localization.Get(key));

    private void Hear(string name, IReadOnlyDictionary<string, object?> values)
    {
        if (name.StartsWith("kid_mode", StringComparison.Ordinal)) heard.Add($"{name} {values["accumulated_count"]}");
    }
}

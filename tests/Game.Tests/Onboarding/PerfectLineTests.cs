using System.Numerics;
using Game.App;
using Game.Config;
using Game.Onboarding;
using Game.Tests.Gameplay;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Onboarding;

public sealed class PerfectLineTests
{
    [Fact]
    public void A_song_begins_with_the_line_where_the_player_put_it_and_goes_on_with_it_moved()
    {
        using var rig = new SceneRig();
        AbtestController.Instance.listAllAbtestModel.Add(new AbTestModel { abName = nameof(ABName.AB_PERFECT_LINE_OPTIMIZATION2), focusOp = 0 });
        Preferences.SetInt("PREF_IS_FIXED_PERFECT_LINE", 1);
        Preferences.SetFloat("PREF_PERFECT_LINE_POSITION", 0.3f);
        rig.Open(SceneRig.Song(1));
        Height().ShouldBe(0.3f, 0.002f);

        SV_Root.Instance.LoadScreen(nameof(PerfectAreaSettingPopup));
        rig.Seconds(1);
        var setting = SceneTree.Find<PerfectAreaSettingPopup>()!;
        setting.ButtonSetPosition_OnClick();
        setting.Node.GetBelow<Slider>()!.Value = 1;
        setting.ButtonDone_OnClick();
        setting.OnClose();
        Height().ShouldBe(0.37f, 0.002f);

        float Height() => rig.Engine.cam!.WorldToScreen(new Vector2(0, rig.Engine.perfectLine!.Position.Y)).Y / Screen.Height;
    }
}

/*
 * Drives the settings page in a running game: each test opens it through `Open`, presses controls
 * by node name, and then reads the stored preference, the loaded texts or the page itself. Waits
 * follow the presses because pages and pop-ups need frames to come and go. What the tests change
 * is partly static and outlives a page, so it is put back at the end.
 */
using Game.App;
using Game.Core;
using Game.Gameplay.Scene;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Platform;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class SettingsTests : IDisposable
{
    private readonly SceneRig rig = new();

    public void Dispose()
    {
        // Localization is static, so the two-language table and the German choice would otherwise
        // stay for whichever test comes next.
        Localization.Load(Resources.Text("texts/localization")!);
        Localization.Language = "English";
        rig.Dispose();
    }

    [Fact]
    public void Music_stays_off_when_the_page_is_opened_again()
    {
        var settings = Open();
        rig.Press(settings.Node, "Music");
        // A missing key would read as 1, so 0 shows that the press stored something.
        Preferences.GetInt("soundbackground", 1).ShouldBe(0);
        SV_Root.Instance.OnKeyBack();
        rig.Seconds(1);
        settings = Open();
        settings.Node.FindBelow("Music")!.FindBelow("Switch")!.Get<Toggle>()!.Value.ShouldBeFalse();
    }

    [Fact]
    public void Only_languages_with_texts_are_offered_and_a_choice_is_kept()
    {
        Localization.Load("Key,English,German\nSettings.Language,Language,Sprache\n");
        var settings = Open();
        rig.Press(settings.Node, "Language");
        rig.Seconds(1);
        var rows = SceneTree.FindAll<ChooseLanguageItemView>(hidden: false).ToList();
        rows.ConvertAll(static row => row.language).ShouldBe(["English", "German"]);
        rows[1].ChooseLanguageClick();
        rig.Seconds(1);
        Preferences.GetText("cache_language").ShouldBe("German");
        Localization.Get("Settings.Language").ShouldBe("Sprache");
        SceneTree.Find<ChooseLanguagePopUp>(hidden: false).ShouldBeNull();
    }

    [Fact]
    public void The_lanes_take_four_keys_in_the_order_they_are_pressed()
    {
        var settings = Open();
        rig.Press(settings.Node, "LaneKeys");
        rig.Seconds(1);
        // The same key cannot play two lanes, and the arrows belong to the menus.
        foreach (var key in (Key[])[Key.A, Key.A, Key.Left, Key.S, Key.Semicolon, Key.Digit9])
        {
            // The second A and Left are passed over without using up a lane, so S lands in lane
            // two and the six presses give four keys.
            rig.Key(key, isDown: true);
            rig.Key(key, isDown: false);
        }
        LaneKeys.Chosen.ShouldBe([Key.A, Key.S, Key.Semicolon, Key.Digit9]);
        LaneKeys.Chosen.Select(LaneKeys.NameOf).ShouldBe(["A", "S", ";", "9"]);
        // An empty choice means the standard keys, not lanes without keys.
        LaneKeys.Chosen = [];
        LaneKeys.Chosen.ShouldBe([Key.D, Key.F, Key.J, Key.K]);
    }

    private SettingSceneMerge Open()
    {
        SettingsView.Open();
        rig.Seconds(1);
        return SceneTree.Find<SettingSceneMerge>(hidden: false)!;
    }
}

using Game.Config;
using Game.DevTools;
using Game.LiveOps;
using Game.Profile;
using Game.Tests.Gameplay;
using Stage;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.DevTools;

public sealed class DeveloperPanelTests : IDisposable
{
    private readonly SceneRig rig = new();

    public void Dispose()
    {
        WebConsole.Close();
        rig.Dispose();
    }

    [Fact]
    public void Taps_and_words_on_the_panel_do_what_they_say()
    {
        GMPanel.Instance.ShowGM(true);
        rig.Seconds(0.2);
        var coins = PlayerDataService.Instance.GetPlayerData().coin;
        rig.Press(SceneTree.FindAll<Label>(hidden: false).Find(static it => it.Text == "Coins +5000")!.Node.Parent!, "Text");
        rig.Seconds(0.1);
        PlayerDataService.Instance.GetPlayerData().coin.ShouldBe(coins + 5000);

        var line = SceneTree.Find<TextField>(hidden: false)!;
        line.Focus();
        line.Text = "coin 7";
        rig.Key(Key.Enter, true);
        rig.Seconds(0.1);
        PlayerDataService.Instance.GetPlayerData().coin.ShouldBe(coins + 5007);
        (line.Text, line.IsFocused).ShouldBe(("", true), "the next line can follow");

        var heard = 0;
        Keyboard.Add(Hear);
        GMPanel.Instance.Open<LogTagsPanel>();
        rig.Key(Key.Enter, true);
        heard.ShouldBe(0, "what lies under the panel hears no key");
        rig.Key(Key.Escape, true);
        rig.Key(Key.Escape, true);
        GMPanel.IsShown.ShouldBeFalse();
        rig.Key(Key.Enter, true);
        Keyboard.Remove(Hear);
        heard.ShouldBe(1);

        bool Hear(KeyEvent happened)
        {
            heard++;
            return true;
        }
    }

    [Fact]
    public void Every_panel_opens_and_leads_back()
    {
        List<string> broken = [];
        void Hear(LogLine line)
        {
            if (line.Level == LogLevel.Exception) broken.Add($"{GMPanel.Instance.Front?.Title}: {line.Text}");
        }
        Log.Written += Hear;
        GMPanel.Instance.ShowGM(true);
        foreach (var panel in GMPanel.Others)
        {
            GMPanel.Instance.Open(panel);
            rig.Seconds(0.1);
            GMPanel.Instance.Back();
            GMPanel.Instance.Front.ShouldBeOfType<GMHome>();
        }
        Log.Written -= Hear;
        broken.ShouldBeEmpty();
    }

    [Theory]
    [InlineData("für E", "Für Elise")]
    [InlineData("chopin", "Nocturne Op. 9 No. 2")]
    [InlineData("ode-to-joy", "Ode to Joy")]
    [InlineData("no such song", null)]
    public void Songs_are_found_by_title_artist_and_id(string typed, string? title) =>
        (GMSongListFilter.Find(typed).SingleOrDefault()?.songName).ShouldBe(title);

    [Fact]
    public void The_log_shows_the_newest_and_never_grows_without_end()
    {
        var log = new LogCapture();
        log.Listen();
        for (var i = 0; i < 1500; i++) Log.Info("", "line " + i);
        Log.Error("", "bad");
        log.Count.ShouldBe(1000);
        log.Show(LogInfoFilter.INFO, isFull: false).Count.ShouldBe(21);
        log.Show(LogInfoFilter.ERROR, isFull: false).ShouldBe(["<color=red>bad\n</color>\n-------------------------"]);
        LogCapture.Format(new LogLine(default, LogLevel.Log, "", new string('a', 2000), "trace"), isFull: true)
            .ShouldBe(new string('a', 999) + "\n... (limit show)<= trace</color>\n-------------------------");
    }

    [Fact]
    public void A_saved_configuration_holds_no_code_and_the_next_start_has_it_again()
    {
        var live = ConfigManager.Instance.configsFrb!;
        live.globalConfig.passwordGM = "246810";
        FireBaseConfigManager.Instance.GM_SaveCurrentConfig();
        Preferences.GetText(PreferenceKeys.SavedConfiguration).ShouldNotContain("246810");
        live.globalConfig.passwordGM.ShouldBe("246810");
    }

    [Theory]
    [InlineData(0, "2021", "2023")]
    [InlineData(1, "13", "12")]
    [InlineData(2, "0", "01")]
    [InlineData(4, "soon", "00")]
    [InlineData(5, "-3", "-03")]
    [InlineData(5, "7", "+00")]
    [InlineData(5, "", "+00")]
    public void A_clock_takes_the_nearest_time_that_there_is(int part, string typed, string shown) => GM_PartyTool.Mend(part, typed).ShouldBe(shown);

    [Fact]
    public void A_changed_party_takes_the_place_of_the_old_one_unless_it_is_another()
    {
        PartyManager.Start();
        const string json = """{"partyID":"ball","startAt":"2030-01-01T00:00:00","endAt":"2030-02-01T00:00:00","features":[]}""";
        PartyManager.Instance!.PostProcessParty(json);
        var party = PartyManager.Instance.Parties.Single(static it => it.partyID == "ball");
        GM_PartyTool.Save(party, json.Replace("ball", "other")).ShouldBe("Save error: you should've not change id");
        GM_PartyTool.Save(party, "").ShouldBe("json data cannot be null");
        GM_PartyTool.Save(party, json.Replace("2030-02", "2031-02")).ShouldBeNull();
        PartyManager.Instance.Parties.Single(static it => it.partyID == "ball").endAt.Year.ShouldBe(2031);
    }

    [Fact]
    public void Sheets_go_together_by_how_their_names_begin()
    {
        new SheetData(["a_songdata", "a_songpack", "b_songdata"]).GetDataLink().ShouldBe(["a_songdata+a_songpack"]);
        Should.Throw<InvalidOperationException>(static () => new SheetData(["a_songdata", "a_songpack", "a_songpack2"]).GetDataLink());
        TestContentPanel.AddressOf("https://sheets.example.org/7/edit?usp=sharing").ShouldBe("https://sheets.example.org/7/export?format=tsv");
    }

    [Fact]
    public async Task The_console_for_browsers_wants_its_code()
    {
        WebConsole.Open(55155, "sesame");
        using var browser = new HttpClient { BaseAddress = new Uri("http://localhost:55155") };
        var (refused, answered) = (Ask(browser, "guess"), Ask(browser, "sesame"));
        rig.Until(() => refused.IsCompleted && answered.IsCompleted, "the answers");
        (await refused).ShouldBe("Unauthorized: Wrong code");
        (await answered).ShouldContain("Game auto play changed into True");
        GameConsts.isPlayAuto.ShouldBeTrue();
    }

    private static async Task<string> Ask(HttpClient browser, string code)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, "/run") { Content = new StringContent("set gameautoplay 1"), Headers = { { "X-Code", code } } };
        var answer = await browser.SendAsync(request);
        return $"{answer.StatusCode}: {await answer.Content.ReadAsStringAsync()}";
    }

    [Theory]
    [InlineData("set gamespeed 1 2", "Wrong command format")]
    [InlineData("set gamespeed fast", "Wrong float format")]
    [InlineData("increase achievementproperty 1 5", "Increasing achievement property by 5")]
    [InlineData("what", "show fps: Display current FPS")]
    public void Commands_from_a_browser_answer_in_lines(string line, string answer) => WebConsole.Run(line).ShouldContain(answer);
}

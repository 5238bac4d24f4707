using System.Text;
using Game.Config;
using Game.Content;
using Game.Core;
using Game.Cosmetics;
using Game.Kit;
using Game.LiveOps;
using Game.Tests.App;
using Game.Tests.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.LiveOps;

public sealed class PartyTests : ProfileTest
{
    private static string Shipped(string name) => Resources.Text("live/parties/" + name)!.Replace("{year}", "2026");

    [Fact]
    public void Each_shipped_party_popup_and_reminder_is_whole_and_its_words_are_there()
    {
        FireBaseConfigManager.Instance.LoadLocal();
        foreach (var file in Directory.GetFiles(Path.Combine(Resources.Folder!, "live"), "*.json", SearchOption.AllDirectories).Select(path => path.Replace('\\', '/')))
            Config.configsFrb!.PARTY_EVENT.Concat(Config.configsFrb.INGAME_POPUP).Concat(Config.configsFrb.LOCAL_NOTI)
                .ShouldContain("live/" + string.Join("/{year}/", file.Split('/')[^2..]), "a file that nobody gets");
        foreach (var url in Config.configsFrb!.PARTY_EVENT)
        {
            var party = Party.ParseFromJSON(Shipped(Path.GetFileNameWithoutExtension(url))).ShouldNotBeNull(url);
            party.endAt.ShouldBeGreaterThan(party.startAt);
            foreach (var card in party.features.OfType<AlbumPromoFeature>())
            {
                Localization.Has(card.featureName).ShouldBeTrue(card.featureName);
                Localization.Has(card.description).ShouldBeTrue(card.description);
                ActionSystem.GenerateAction(card.buttonAction, "").ShouldBeOfType<ANavigate>().CheckParam().ShouldBeTrue();
            }
        }
    }

    [Fact]
    public void A_party_ends_without_taking_what_another_brought()
    {
        var manager = SceneTree.KeptScene.Add("Parties").Add<PartyManager>();
        manager.PostProcessParty(Shipped("winter"));
        manager.PostProcessParty(Shipped("winter").Replace("winter-2026", "longer").Replace("12-31", "12-25").Replace("xmas", "city"));
        manager.Parties.Count.ShouldBe(2);

        manager.Check(new DateTime(2026, 12, 19));
        CosmeticController.Guest.ShouldBeNull();
        manager.Check(new DateTime(2026, 12, 24));
        CosmeticController.Guest!.Theme.ShouldBe("city");
        // The next run finds both under way, and applies them again.
        manager.Parties.Clear();
        manager.PostProcessParty(Shipped("winter"));
        manager.Check(new DateTime(2026, 12, 26));
        CosmeticController.Guest.Theme.ShouldBe("xmas");
        manager.Check(new DateTime(2027, 1, 1));
        (CosmeticController.Guest, AlbumPromoFeature.Current, SOTDFeature.Current).ShouldBe((null, null, null));
    }

    [Fact]
    public void The_parties_of_the_next_year_come_while_the_game_runs_on()
    {
        FireBaseConfigManager.Instance.LoadLocal();
        Config.configsFrb!.PARTY_EVENT = ["live/{year}"];
        foreach (var year in new[] { 2026, 2027 })
            FileUtilities.SaveFile(Encoding.UTF8.GetBytes(Shipped("new-year").Replace("2026", year.ToString())), CSConfigDownloader.FileOf($"live/{year}"));
        TimeManager.Instance.GameTime = new DateTime(2026, 12, 31, 23, 59, 50);
        var manager = SceneTree.KeptScene.Add("Parties").Add<PartyManager>();
        Stage.Seconds(5);
        manager.Parties.ShouldHaveSingleItem().IsApplied.ShouldBeFalse();
        Stage.Seconds(10);
        manager.Parties[^1].IsApplied.ShouldBeTrue();
        manager.Check(new DateTime(2027, 2, 1));
    }

    [Fact]
    public void The_pictures_behind_a_partys_card_take_turns()
    {
        FileUtilities.SaveFile("playlists/music-wide\nplaylists/heart-wide\n"u8.ToArray(), CSConfigDownloader.FileOf("pictures"));
        PartyListener.Apply(Party.ParseFromJSON("""
            {"partyID":"turns","startAt":"2026-12-01T00:00:00","endAt":"2026-12-31T00:00:00",
             "features":[{"type":"CrossPromo","listBackgroundUrl":"pictures","backgroundCycleTime":60}]}
            """)!);
        var card = SceneTree.KeptScene.Add("Page").AddBox("Card").AddPart<HeroCard>().Node.Add<CrossPromoCard>();
        var picture = card.Node.Find("Background")!.Find("Picture")!.Get<Image>()!;

        foreach (var (seconds, name) in new[] { (30, "music"), (90, "heart"), (150, "music") })
        {
            TimeManager.Instance.GameTime = new DateTime(2026, 12, 1).AddSeconds(seconds);
            card.Refresh();
            picture.Sprite!.Name.ShouldBe($"playlists/{name}-wide");
        }
        AlbumPromoFeature.Current = null;
    }

    [Fact]
    public void What_a_party_shows_is_fetched_in_the_week_before_it()
    {
        using var server = new SlowServer();
        TimeManager.Instance.GameTime = new DateTime(2026, 6, 1);
        var manager = SceneTree.KeptScene.Add("Parties").Add<PartyManager>();
        foreach (var (id, day) in new[] { ("soon", 5), ("later", 20) })
            manager.PostProcessParty($$"""{"partyID":"{{id}}","startAt":"2026-06-{{day:00}}T00:00:00","endAt":"2026-06-30T00:00:00","features":[{"type":"Main_menu","headerImageURL":"{{server.Address}}{{id}}.png","colorHexCode":"#7FB8FF"}]}""");
        Stage.Until(() => !server.Asked.IsEmpty).ShouldBeTrue();
        Stage.Frames(20);
        server.Asked.Distinct().ShouldBe(["/soon.png"]);
    }

    [Theory]
    [InlineData("#7FB8FF", "#7FB8FF")]
    [InlineData("0x7fb8ff", "#7FB8FF")]
    [InlineData("7FB8FF80", "#7FB8FF")]
    [InlineData("7FB", "#FFFFFF")]
    [InlineData("no hue", "#FFFFFF")]
    public void A_partys_colour_that_is_none_leaves_things_white(string text, string colour) => PartyListener.HextoColor(text).ShouldBe(Tint.Parse(colour));

    [Fact]
    public void A_party_brings_a_sound_with_which_songs_open_and_takes_it_away_again()
    {
        using var server = new SlowServer();
        server.Content = static _ => WaveFile.Make(48000, 1, static _ => 0.5f);
        var party = Party.ParseFromJSON($$"""{"partyID":"bells","features":[{"type":"Sfx","soundPlayClickUrl":"{{server.Address}}bells.wav"}]}""")!;
        PartyListener.Apply(party);
        Stage.Until(static () => AudioEffectManager.Instance.playGame != null).ShouldBeTrue();
        PartyListener.TakeBack(party);
        AudioEffectManager.Instance.playGame.ShouldBeNull();
    }

    [Fact]
    public void A_party_may_name_a_playlist_that_holds_a_song_twice()
    {
        ConfigSongDataItem song = new() { id = 1 }, other = new() { id = 2 };
        TroveHelper.Instance.CachePlaylists["festive"] = new TroveCache { song, other, song };
        TroveHelper.Instance.CachePlaylists["festive"].CompleteAt(3);
        var party = Party.ParseFromJSON("""{"partyID":"songs","features":[{"type":"Sotd","playlistId":"festive"}]}""")!;
        PartyListener.Apply(party);
        SOTDFeature.Current!.songs.ShouldBe([song, other]);
        PartyListener.TakeBack(party);
    }
}

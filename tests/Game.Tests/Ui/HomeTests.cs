using Game.App;
using Game.Charts.OwnMusic;
using Game.Config;
using Game.Core;
using Game.Kit;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class HomeTests
{
    [Fact]
    public void Home_leads_to_the_players_own_music_and_to_the_timing_of_the_sound()
    {
        using var rig = new SceneRig();
        try
        {
            var home = Open(rig);
            rig.Press(home.Node, "Settings");
            rig.Seconds(1);
            var settings = SceneTree.Find<SettingsView>(hidden: false)!.Node;
            rig.Press(settings, "Timing");
            rig.Seconds(1);
            SV_Root.Instance.CurrentPopup.ShouldBe("SyncMusicPopup");
            SV_Root.Instance.OnKeyBack();
            rig.Seconds(1);

            rig.Press(settings, "OwnMusic");
            rig.Seconds(1);
            SV_Root.Instance.CurrentPopup.ShouldBe(OwnMusicPage.Name);
            LocalSong.AddLocalSong("file:///music/My own waltz.mp3");
            rig.Seconds(0.1);
            SceneTree.Find<SongRow>(hidden: false)!.Node.Find("Song")!.Get<Label>()!.Text.ShouldBe("My own waltz");
            rig.Press(SceneTree.Find<OwnMusicPage>()!.Node, "Answer");
            rig.Seconds(1);
            SV_Root.Instance.CurrentPopup.ShouldBe("FileBrowsePopup");
        }
        finally
        {
            FileUtilities.DeleteFile("localSongPack");
        }
    }

    [Fact]
    public void The_map_begins_in_the_order_that_the_first_games_gave_it()
    {
        using var rig = new SceneRig();
        var last = ConfigManager.Instance.configSongData!.records[^1];
        PlayerDataService.Instance.ResetCommonVar();
        Earn(1);
        PlayerDataService.Instance.GetPlayerData().SyncLocalData.songFirstPlayed = [last.troveID, "gone"];
        Open(rig).Songs[0].ShouldBe(last);
    }

    [Fact]
    public void Pages_open_with_the_players_stars_and_a_tap_on_a_song_starts_it()
    {
        using var rig = new SceneRig();
        var pages = ConfigManager.Instance.configMapData!;
        pages.maps = [Page(1, 0), Page(2, 5), Page(3, 12)];
        Earn(3, 3, 2);
        var home = Open(rig);

        var next = pages.GetNextMap(8, out var isReady)!;
        (next.id, isReady, pages.GetAmountUnlockMap(next)).ShouldBe((3, false, 7));
        pages.GetNextMap(12, out isReady);
        isReady.ShouldBeTrue();
        var progress = SceneTree.Find<ProgressFillWithTrack>()!;
        progress.Reached.ShouldBe(3 / 7f, 0.001f);
        progress.trackList.Count.ShouldBe(6);

        foreach (var (page, isOpen) in new[] { (2, false), (1, true) })
        {
            home.OnMoveToMapIndex(page);
            rig.Seconds(0.2);
            var shown = SceneTree.FindAll<MapPageItem>(hidden: false).Single(item => item.Id == page + 1);
            shown.IsUnLock.ShouldBe(isOpen);
            rig.Press(shown.Node, "slot1");
            rig.Seconds(0.2);
            SceneManager.Instance.CurrentScene.ShouldBe(Scenes.MergeSceneUI_3);
        }
        rig.Until(() => SceneManager.Instance.CurrentScene == Scenes.GamePlay, "the game");
        GlobalService.Instance.CurrentSongPlay.ShouldBe(home.Songs[4]);

        static MapDataPosition Page(int id, int stars) => new()
        {
            id = id, mapName = "Page" + (char)('A' + id), amountStarUnlock = stars,
            items = [.. Enumerable.Range(1, 4).Select(slot => new MapItemPosition { id = slot, name = "slot" + slot, x = slot % 2 == 0 ? 0.7f : 0.3f, y = 0.15f * slot })],
        };
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(6, 1)]
    [InlineData(7, 2)]
    [InlineData(5000, 834)]
    public void The_map_has_room_for_any_number_of_songs(int songs, int expected)
    {
        var pages = ShippedTables.Record<MapDataPositionList>(ShippedTables.MapPages)!;
        pages.FitTo(songs);
        pages.maps.Count.ShouldBe(expected);
        pages.maps.Select(static page => page.mapName).Distinct().Count().ShouldBe(expected);
        pages.maps[0].amountStarUnlock.ShouldBe(0);
        var before = 0;
        foreach (var (page, last) in pages.maps.Skip(1).Zip(pages.maps))
        {
            before += last.items.Count;
            page.amountStarUnlock.ShouldBeInRange(last.amountStarUnlock + 1, before * 3);
        }
    }

    [Fact]
    public void The_map_fits_the_songs_of_the_mode_and_is_the_old_one_again_after_it()
    {
        using var rig = new SceneRig();
        var config = ConfigManager.Instance;
        Open(rig);
        var (songs, before) = (config.configSongData, Pages());
        before.Length.ShouldBeGreaterThan(2);

        config.configSongData = ShippedConfiguration.Songs("kid_songdata_1");
        Switch();
        Pages().ShouldBe(before[..2]);
        config.configSongData = songs;
        Switch();
        Pages().ShouldBe(before);

        void Switch() => MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.SwitchGameMode));
        (string, int)[] Pages() => [.. config.configMapData!.maps.Select(static page => (page.mapName, page.amountStarUnlock))];
    }

    [Fact]
    public void The_map_in_front_shows_the_stars_of_a_profile_from_another_device()
    {
        using var rig = new SceneRig();
        var home = Open(rig);
        var profile = PlayerDataService.Instance;
        var other = JsonMapper.Read<PlayerDataModel>(JsonMapper.Write(profile.GetPlayerData()))!;
        var song = home.Songs[0];
        other.SetSongData(song.GetCorrectSongId(), new PlayerSongModel(song.id, 0, 3, 100, 0, false, song.troveID));
        profile.SetDataFromServer(other);
        rig.Seconds(0.2);
        SceneTree.FindAll<Label>(hidden: false).ShouldContain(static label => label.Text == "3" && label.Node.IsWithin(SceneTree.Find<UGUI_Home>(false)!.Node));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(5_000)]
    public void The_way_to_the_next_page_begins_beside_the_stars_and_badges(int songs)
    {
        using var rig = new SceneRig();
        var data = PlayerDataService.Instance.GetPlayerData();
        for (var id = 1; id <= songs; id++) data.SetSongData(id.ToString(), new PlayerSongModel(id, 0, 3, 100, 0, false, ""));
        var head = Open(rig).Node.Find("Head")!.Find("Stars")!;
        var (stars, badges, way) = (head.Find("Mine")!.Box().OnScreen, head.Find("Badges")!.Box().OnScreen, head.Find("Progress")!.Box().OnScreen);
        badges.Left.ShouldBeGreaterThan(stars.Right + 10);
        way.Left.ShouldBeGreaterThan(badges.Right + 10);
    }

    private static UGUI_Home Open(SceneRig rig)
    {
        // The mascot has shown this player around.
        PlayerDataService.Instance.isOnBoard1stHomeDone = true;
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
        rig.Until(() => SceneTree.Find<UGUI_Home>(hidden: false) != null, "home");
        rig.PassPopUps();
        return SceneTree.Find<UGUI_Home>()!;
    }

    private static void Earn(params int[] stars)
    {
        var data = PlayerDataService.Instance.GetPlayerData();
        for (var i = 0; i < stars.Length; i++)
        {
            var song = ConfigManager.Instance.configSongData!.GetAllSongInRecord()[i];
            data.SetSongData(song.GetCorrectSongId(), new PlayerSongModel(song.id, 0, stars[i], 100, 0, false, song.troveID));
        }
    }
}

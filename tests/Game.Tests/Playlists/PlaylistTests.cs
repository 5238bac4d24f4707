using System.IO.Compression;
using System.Text;
using Game.App;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Playlists;
using Game.Profile;
using Game.Services;
using Game.Tests.Content;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Playlists;

public sealed class PlaylistTests
{
    [Fact]
    public void A_playlist_travels_as_a_text_with_every_letter_and_song()
    {
        var sent = new Playlist { name = "Été", songIds = ["a", "b", "a"], iconUrl = "playlists/star", widecardUrl = null };
        var text = new CompressedPlaylist(sent).ToJson();
        text.ShouldAllBe(static letter => letter < 128);
        var read = PlaylistManager.ImportPlaylist(text)!;
        (read.name, read.iconUrl, read.id, string.Concat(read.songIds)).ShouldBe(("Été", "playlists/star", "", "aba"));
    }

    [Theory]
    [InlineData("""{"name":"Old","songIds":["a"],"iconIndex":4}""", 4)]
    [InlineData("""{"name":"x","songIds":[],"iconUrl":"a"}""", null)]
    [InlineData("""{"name":"x","iconUrl":"a","widecardUrl":"b"}""", null)]
    [InlineData("null", null)]
    [InlineData("[1]", null)]
    public void Older_texts_are_read_and_broken_ones_give_no_playlist(string inner, int? icon)
    {
        using var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest)) deflate.Write(Encoding.UTF8.GetBytes(inner));
        PlaylistManager.ImportPlaylist($$"""{"Version":2,"data":"{{Convert.ToBase64String(packed.ToArray())}}"}""")?.iconIndex.ShouldBe(icon!.Value);
        (PlaylistManager.ImportPlaylist("""{"Data":"no base64"}"""), PlaylistManager.ImportPlaylist("{"), PlaylistManager.ImportPlaylist("{}")).ShouldBe((null, null, null));
    }

    [Theory]
    [InlineData("Listen: chordara-playlist:0f45f653-f792-45a1-92b6-f71b45fc3a23 !", true)]
    [InlineData("https://play.example.org/uGLs?pid=test1&playlist_id=0f45f653-f792-45a1-92b6-f71b45fc3a23", true)]
    [InlineData("chordara-playlist:../remoteGmtool/x", false)]
    [InlineData("0f45f653-f792-45a1-92b6-f71b45fc3a23", false)]
    public void A_link_to_a_shared_playlist_carries_an_id_and_nothing_else(string text, bool isLink) =>
        SharedPlaylist.IdIn(text).ShouldBe(isLink ? "0f45f653-f792-45a1-92b6-f71b45fc3a23" : null);

    [Fact]
    public void There_are_a_hundred_playlists_at_most_and_names_have_their_limits()
    {
        using var rig = new SceneRig();
        var manager = PlaylistManager.Instance;
        manager.Load([]);
        Add(new string('a', 33)).ShouldBe("Name must not exceed 32 characters long.");
        Add("  ").ShouldBe("Name must not be empty.");
        while (manager.Count < 100) Add(new string('a', 32)).ShouldBe("");
        Add("one more").ShouldBe("You can't have more than 100 playlists.");

        string Add(string name)
        {
            manager.AddPlaylist(name, [], 0, "", out var error, out _).ShouldBe(error.Length == 0);
            return error;
        }
    }

    [Fact]
    public void Of_a_damaged_list_what_is_there_is_kept()
    {
        using var rig = new SceneRig();
        var manager = PlaylistManager.Instance;
        manager.Load(JsonMapper.Read<List<Playlist>>("""[null, {"Id":null,"Name":null,"SongIds":null}, {"Id":"x","Name":"Mine","SongIds":[null,"a"]}]"""));
        manager.GetPlaylistById("x")!.songIds.ShouldBe(["a"]);
    }

    [Fact]
    public void Songs_play_on_in_order_or_each_once()
    {
        using var rig = new SceneRig();
        var manager = PlaylistManager.Instance;
        manager.SetIsPlayingPlaylistMode(true, "any");
        manager.SetUpSongSelectedPlaylist([SceneRig.Song(1), SceneRig.Song(2), SceneRig.Song(3)]);
        manager.GetNextSongIndex(isFirst: true).ShouldBe(0);
        new[] { Next(), Next(), Next(), Next() }.ShouldBe([2, 3, null, 1]);

        manager.updateShufflePlaylist("any", true);
        manager.ResetPlayListChecking();
        new[] { Next(), Next(), Next() }.Order().ShouldBe([1, 2, 3]);
        Next().ShouldBeNull();

        int? Next() => manager.GetNextAutoplaySong()?.id;
    }

    [Theory]
    [InlineData(RunOutcome.Completed, true), InlineData(RunOutcome.Lost, true), InlineData(RunOutcome.Quit, false)]
    public void The_next_song_is_announced_unless_the_player_left(RunOutcome outcome, bool isAnnounced)
    {
        using var rig = new SceneRig();
        PlaylistManager.Instance.SetIsPlayingPlaylistMode(true, "any");
        PlaylistManager.Instance.SetUpSongSelectedPlaylist([SceneRig.Song(1), SceneRig.Song(2)]);
        // A song that has run out ends with the same word as one that was left.
        SongRun.Begin(SceneRig.Song(1), GAME_PLAY_MODE.NORMAL).End(outcome, "user_quit");
        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        rig.Seconds(0.1);
        (SceneTree.Find<PlaylistResultComponent>() != null).ShouldBe(isAnnounced);
        PlaylistManager.Instance.IsPlayingPlaylistMode.ShouldBe(isAnnounced);
    }

    [Fact]
    public void Songs_that_only_the_content_service_knows_are_found_and_stand_in_playlists()
    {
        using var rig = new SceneRig();
        using var server = new ContentServer();
        OwnServer.Start = () => Task.FromResult(server.Address);
        OwnServer.Reset();
        try
        {
            SavePlaylistViewController.Create(new Playlist { name = "Shared", songIds = ["song0", SceneRig.Song(1).troveID, "song1"] });
            var shared = SceneTree.Find<SavePlaylistViewController>()!;
            Count(shared).ShouldBe(1);
            rig.Until(() => Count(shared) == 3, "the shared songs");

            PlaylistManager.Instance.AddPlaylist("Mine", [], 0, "", out _, out var id).ShouldBeTrue();
            SearchSongToAddViewController.Create(id);
            rig.Seconds(0.5);
            var search = SceneTree.Find<SearchSongToAddViewController>()!;
            search.Node.GetBelow<TextField>()!.Text = "song 1";
            rig.Until(() => Count(search) == ContentServer.Songs - 1, "the service's songs");
        }
        finally
        {
            OwnServer.Start = null;
            OwnServer.Reset();
        }

        static int Count(BaseViewController view) => view.Node.GetBelow<RecyclingList>()!.Count;
    }

    [Fact]
    public void The_way_into_a_playlist_is_explained_once_and_not_on_the_first_day()
    {
        using var rig = new SceneRig();
        var canvas = SceneTree.KeptScene.Add("Screen").Add<Canvas>();
        var button = canvas.Node.AddBox("Button");
        var player = PlayerDataService.Instance;
        foreach (var (day, isShown) in new[] { (3, false), (3, false), (4, true), (5, false) })
        {
            player.install_day_0h = day;
            PlaylistTutorial.TutorialAddToPlaylist(button);
            (SceneTree.Find<Guide>() != null).ShouldBe(isShown);
            SceneTree.Find<Guide>()?.Close();
            rig.Seconds(0.1);
        }
        canvas.Node.Destroy();
    }

    [Fact]
    public void Favourites_keep_their_playlist_and_are_stored_with_the_songs_only()
    {
        using var rig = new SceneRig();
        var manager = PlaylistManager.Instance;
        rig.Seconds(0.1);
        var profile = PlayerDataService.Instance.GetPlayerData();
        profile.SetFavorite(SceneRig.Song(8), true, "test");
        rig.Seconds(0.1);
        var id = manager.Favourites!.id;
        manager.Favourites.songIds.ShouldBe([SceneRig.Song(8).troveID]);
        manager.AddPlaylist("Mine", ["x"], 2, "", out _, out _).ShouldBeTrue();
        profile.playlists!.Select(static playlist => playlist.name).ShouldBe(["Mine"]);

        manager.Load(JsonMapper.Read<List<Playlist>>(JsonMapper.Write(profile.playlists)));
        (manager.Favourites!.id, manager.Playlists[1].name, manager.Playlists[1].songIds[0]).ShouldBe((id, "Mine", "x"));
    }

    [Fact]
    public void Whoever_taps_three_times_makes_one_playlist()
    {
        using var rig = new SceneRig();
        CreatePlaylistViewController.Create();
        rig.Seconds(0.5);
        var before = PlaylistManager.Instance.Count;
        var page = SceneTree.Find<CreatePlaylistViewController>()!.Node;
        for (var i = 0; i < 3; i++) rig.Press(page, "Answer");
        rig.Seconds(0.5);
        PlaylistManager.Instance.Count.ShouldBe(before + 1);
        // The next view takes taps again.
        rig.Press(StackViewController.Instance.Peek()!.Node, "Back");
        rig.Seconds(0.5);
        StackViewController.Instance.Peek().ShouldBeOfType<PlaylistViewController>();
    }

    [Fact]
    public void A_heart_is_kept_two_seconds_later_even_if_the_game_never_ends_as_it_should()
    {
        using var rig = new SceneRig();
        PlayerDataService.Instance.ForceSave(true);
        PlayerDataService.Instance.GetPlayerData().SetFavorite(SceneRig.Song(8), true, "test");
        rig.Seconds(2.2);
        PlayerDataService.Instance.LoadPlayerData();
        PlayerDataService.Instance.GetPlayerData().IsFavorite(SceneRig.Song(8).GetCorrectSongId()).ShouldBeTrue();
    }
}

/*
 * Checks what remains when a profile from the cloud replaces the one on the device. The tests fill
 * Player, pass a second PlayerDataModel to Service.SetDataFromServer and then look at the merged
 * result, including the hub's clock and the playlist manager. Begin adds that manager to the
 * scene, and it has to be running before playlists are loaded into it.
 */
using Game.Playlists;
using Game.Profile;

namespace Game.Tests.Profile;

public class MergeTests : ProfileTest
{
    [Fact]
    public void The_cloud_gives_balances_and_progress_and_the_device_keeps_its_own()
    {
        Player.Coin = 1;
        Player.tournament_id = "t";
        Player.countArtist["a"] = 4;
        Player.SyncLocalData.songFirstPlayed = ["x", "y"];
        Player.kidProfileName = "Ann";
        TournamentState.needCheckTournament = true;
        var server = new PlayerDataModel { coin = 900, kidModeAvatarId = 3 };
        server.SyncLocalData.songFirstPlayed = ["z"];
        // The 2 is the crown count that GetTotalCrown returns below, so progress comes from the
        // server.
        server.SetSongData("5", new PlayerSongModel(5, 2, 3, 10, 10, false, ""));

        Service.SetDataFromServer(server);

        // The server's object itself becomes the profile and the device's own values are carried
        // into it. A reference to the earlier Player is stale after the merge.
        Player.ShouldBeSameAs(server);
        (Player.Coin, Player.GetTotalCrown(), Player.tournament_id, Player.kidProfileName, Player.kidModeAvatarId).ShouldBe((900, 2, "t", "Ann", 3));
        Player.countArtist["a"].ShouldBe(4);
        Player.SyncLocalData.songFirstPlayed.ShouldBe(["x", "y"]);
        TournamentState.needCheckTournament.ShouldBeFalse();
    }

    [Fact]
    public void The_clock_goes_on_when_an_older_copy_comes_from_the_cloud()
    {
        var now = new DateTimeOffset(Noon, TimeSpan.Zero).ToUnixTimeMilliseconds();
        Hub.SaveCurrentTimeServer(now);
        var before = Hub.GetCurrentTimeServer();
        var server = new PlayerDataModel();
        // The copy is three days behind, but the clock may neither jump back nor gain a minute.
        server.SyncLocalData.SetCurrentTime(before.AddDays(-3).Ticks);
        Service.SetDataFromServer(server);
        (Hub.GetCurrentTimeServer() - before).ShouldBeLessThan(TimeSpan.FromMinutes(1));
        (Hub.GetCurrentTimeServer() - before).ShouldBeGreaterThanOrEqualTo(TimeSpan.Zero);
    }

    /// <summary>
    /// The same id leaves one playlist. An unrelated one is joined by the playlist being played,
    /// which makes two. A server copy with the same originalId takes its place, and autoplay moves
    /// on to the id "copy".
    /// </summary>
    [Theory]
    [InlineData("playing", "", 1, "playing")]
    [InlineData("other", "", 2, "playing")]
    [InlineData("copy", "shared", 1, "copy")]
    public void The_playlist_that_plays_is_there_once(string serverId, string serverOriginal, int count, string playing)
    {
        var playlists = Begin();
        playlists.Load([new Playlist { id = "playing", originalId = "shared" }]);
        playlists.SetIsPlayingPlaylistMode(true, "playing");

        Service.SetDataFromServer(new PlayerDataModel { playlists = [new Playlist { id = serverId, originalId = serverOriginal }] });

        (Player.playlists!.Count, playlists.AutoplayPlaylistID).ShouldBe((count, playing));
        playlists.GetPlaylistById(playing).ShouldNotBeNull();
    }

    [Fact]
    public void Favourites_that_the_catalogue_lacks_survive_a_change()
    {
        Catalogue(new() { id = 1 }, new() { id = 2 });
        Player.favorite = ["1", "77", "service"];
        var playlists = Begin();
        playlists.Load([]);
        // The change arrives as content ids but is stored as song ids, so "trove2" becomes "2".
        // "77" and "service" match no song in the catalogue and must still keep their places.
        playlists.SetFavorites([.. playlists.Favourites!.songIds, "trove2"], false);
        Player.favorite.ShouldBe(["1", "77", "service", "2"]);
    }

    private PlaylistManager Begin()
    {
        var playlists = Stage.Scene.Add("playlists").Add<PlaylistManager>();
        // Reading Player loads the profile before the manager's first frames run.
        _ = Player;
        Stage.Frames(2);
        return playlists;
    }
}

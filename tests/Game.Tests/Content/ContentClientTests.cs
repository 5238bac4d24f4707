using Game.Config;
using Game.Content;
using Game.Core;
using Game.Services;
using Game.Tests.Profile;
using Stage.Storage;

namespace Game.Tests.Content;

public sealed class ContentClientTests : ProfileTest
{
    private const string Playlist = "genre:Rock";

    private ContentServer server = new();

    public ContentClientTests()
    {
        DeleteFiles();
        UseServer();
        Catalogue(new ConfigSongDataItem { id = 1, songName = "Known" });
    }

    private static TroveHelper Trove => TroveHelper.Instance;

    public override void Dispose()
    {
        server.Dispose();
        Environment.SetEnvironmentVariable("GAME_TESTS_SONGSERVICEBACKUPURL", null);
        OwnServer.Start = null;
        OwnServer.Reset();
        base.Dispose();
        DeleteFiles();
    }

    private static void DeleteFiles()
    {
        foreach (var file in Directory.GetFiles(AppFolders.Data, "*.playlist").Concat(Directory.GetFiles(AppFolders.Data, "cache_*")).Append(Path.Combine(AppFolders.Data, "SongIdSlotIdLocalName.maping")))
            File.Delete(file);
        if (Directory.Exists(Path.Combine(AppFolders.Data, "content"))) Directory.Delete(Path.Combine(AppFolders.Data, "content"), true);
    }

    [Fact]
    public void A_playlist_comes_page_by_page_and_its_first_page_outlives_the_service()
    {
        var sizes = new List<int>();
        for (var page = 0; page < 3; page++) sizes.Add(NextPage().Songs.Count);
        sizes.ShouldBe([19, 20, 5]);
        server.Asked.Count.ShouldBe(3);

        NextPage().Songs.Count.ShouldBe(44);
        server.Asked.Count.ShouldBe(3);

        Restart();
        Catalogue(new ConfigSongDataItem { id = 1, songName = "Known" });
        server.Dispose();
        NextPage().ShouldSatisfyAllConditions(static page => page.Songs.Count.ShouldBe(19), static page => page.Error.ShouldBe(""));
        NextPage().ShouldSatisfyAllConditions(static page => page.Songs.ShouldBeEmpty(), static page => page.Error.ShouldNotBeEmpty());
    }

    [Fact]
    public void One_request_serves_all_who_wait_for_a_page_or_for_new_tokens()
    {
        var answers = 0;
        Trove.GetSongByPlaylist(Playlist, 20, (_, _, _) => answers++);
        Trove.GetSongByPlaylist(Playlist, 20, (_, _, _) => answers++);
        Wait(() => answers == 2);
        server.Asked.Count.ShouldBe(1);

        // Two calls are refused at once: one new token, and each is sent again.
        server.OldestToken = server.Welcomes + 1;
        Trove.GetSong("song1", Fail, _ => answers++);
        Trove.GetSong("song2", Fail, _ => answers++);
        Wait(() => answers == 4);
        server.Welcomes.ShouldBe(2);
    }

    [Fact]
    public void Only_the_newest_of_the_waiting_searches_is_sent()
    {
        var found = new List<string>();
        foreach (var typed in (string[])["f", "fu", "fur"])
            Trove.SearchSong(typed, "", Fail, (songs, total, next, keyword) => found.Add($"{keyword} {songs.Count} of {total}, then {next}"));
        Wait(() => found.Count > 0);
        found.ShouldBe(["fur 44 of 45, then "]);
        server.Asked.Count.ShouldBe(1);
    }

    [Fact]
    public void Songs_that_the_catalogue_lacks_are_found_after_a_restart()
    {
        Trove.StartLoadTrove();
        NextPage();
        Trove.GetSongDataFromCache(1003, null)!.songName.ShouldBe("Song 3");
        Trove.CheckSongSearchDiscovery([Trove.GetSongDataFromCache(1004, null)!, Trove.GetSongDataFromCache(1003, null)!], "quiet");
        Stage.Seconds(11);
        Wait(static () => FileUtilities.IsFileExist("cache_discovery_song"));

        Restart();
        Catalogue(new ConfigSongDataItem { id = 1, songName = "Known" });
        Trove.StartLoadTrove();
        Trove.GetSongDataFromCache(0, "song3")!.songName.ShouldBe("Song 3");
        Trove.GetSongsForDiscovery("quiet").ConvertAll(static song => song.id).ShouldBe([1004, 1003]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_file_comes_from_the_backup_when_the_link_fails_and_then_from_this_device(bool isByFrames)
    {
        // The client takes its key from here when it starts.
        Trove.CurrentBGMContentId = "";
        TroveSDK.Instance.GameService.UseEngineDownloader = isByFrames;
        Environment.SetEnvironmentVariable("GAME_TESTS_SONGSERVICEBACKUPURL", server.Address + "backup");
        server.FileStatus = 500;
        var file = Download("song1");
        file.bytes!.Length.ShouldBe(ContentServer.FileSize);
        file.retries.ShouldBe(1);
        server.Asked.Count(static path => path.StartsWith("/media")).ShouldBe(3);
        server.Asked.Count(static path => path.StartsWith("/backup")).ShouldBe(1);

        var asked = server.Asked.Count;
        Download("song1").url.ShouldBe("LocalCache - NA");
        server.Asked.Count.ShouldBe(asked);

        // Another song's file has the same name at the service.
        Download("song2").localPath.ShouldNotBe(file.localPath);
    }

    [Fact]
    public void A_transfer_that_breaks_off_leaves_nothing_that_could_pass_for_the_song()
    {
        server.IsBreaking = true;
        var error = "";
        Trove.DownloadMp3("song1", "", text => error = text, null, static _ => { });
        Wait(() => error.Length > 0);
        Directory.Exists(Path.Combine(AppFolders.Data, "content")).ShouldBeFalse();

        server.IsBreaking = false;
        Restart();
        Download("song1").bytes!.Length.ShouldBe(ContentServer.FileSize);
    }

    [Fact]
    public void Songs_without_a_licence_leave_the_catalogue_but_not_because_the_service_fails()
    {
        ConfigSongDataItem[] songs = [new() { id = 1, troveID = "a" }, new() { id = 2, troveID = "b" }, new() { id = 3, troveID = "c" }];
        server.Licensed.UnionWith(["a", "c"]);
        Filter().ShouldBe([1, 3]);

        server.IsLicenceBroken = true;
        Filter().ShouldBe([1, 3]);

        songs = [];
        Filter().ShouldBeEmpty();

        List<int> Filter()
        {
            Catalogue([.. songs]);
            Trove.ClearTroveState();
            Trove.FilterMainSongList();
            Wait(static () => Trove.FilterFinished);
            return Config.configSongData!.GetAllSong().ConvertAll(static song => song.id);
        }
    }

    [Fact]
    public void A_table_of_the_game_changes_songs_of_the_service()
    {
        TroveSDK.Instance.SetOverrideData(Convert.ToBase64String("name, trove_id ,id\r\nx,song3,2003\nx,,5"u8));
        TroveSDK.Instance.SetOverrideData("no table");
        NextPage();
        Trove.GetSongDataFromCache(0, "song3")!.id.ShouldBe(2003);
        Trove.GetSongDataFromCache(0, "song4")!.id.ShouldBe(1004);
    }

    [Fact]
    public void The_key_is_told_to_no_address_but_those_of_the_settings()
    {
        using var stranger = new ContentServer();
        var error = "";
        TroveSDK.Instance.SubmitSwitching(stranger.Address + "content/v4", "key", text => error = text, static _ => { });
        Wait(() => error.Length > 0);
        stranger.Welcomes.ShouldBe(0);
    }

    [Theory]
    [InlineData("plain.ogg", "plain.ogg"), InlineData("../../preferences.json", "%2E.%2F..%2Fpreferences.json"), InlineData("genre:Rock", "genre%3ARock"), InlineData("C:\\x", "C%3A%5Cx")]
    public void Names_from_elsewhere_stay_in_their_folder(string text, string name) => Utils.ToFileName(text).ShouldBe(name);

    private static void Fail(string error) => throw new InvalidOperationException(error);

    private void UseServer()
    {
        OwnServer.Start = () => Task.FromResult(server.Address);
        OwnServer.Reset();
    }

    /// <summary>
    /// The server answers in real time; frames without a pause would use up the patience of whoever waits for it. What it said is
    /// written aside, and may be read in the next moment.
    /// </summary>
    private void Wait(Func<bool> condition)
    {
        Stage.Until(() =>
        {
            Thread.Sleep(1);
            return condition();
        }).ShouldBeTrue();
        FileService.Finish();
    }

    private DownloadInfo Download(string song)
    {
        DownloadInfo? file = null;
        Trove.DownloadMp3(song, "", Fail, null, info => file = info);
        Wait(() => file != null);
        return file!;
    }

    private (List<ConfigSongDataItem> Songs, string Error) NextPage()
    {
        (List<ConfigSongDataItem>, string)? page = null;
        Trove.GetSongByPlaylist(Playlist, 20, (songs, _, error) => page = (songs, error));
        Wait(() => page != null);
        return page!.Value;
    }
}

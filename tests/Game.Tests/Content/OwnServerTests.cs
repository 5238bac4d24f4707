using Game.Config;
using Game.Content;
using Game.Services;
using Game.Tests.Profile;
using Server;

namespace Game.Tests.Content;

/// <summary>The game with the server that it brings.</summary>
public sealed class OwnServerTests : ProfileTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("chordara-server").FullName;
    private GameServer? server;

    public OwnServerTests()
    {
        OwnServer.Start = async () => (server = await GameServer.StartAsync(new ServerOptions(folder, IsQuiet: true))).Address;
        OwnServer.Reset();
        ShippedConfiguration.Install();
    }

    public override void Dispose()
    {
        OwnServer.Start = null;
        OwnServer.Reset();
        // Away from the game's thread, whose frames are over.
        if (server != null) Task.Run(async () => await server.DisposeAsync()).Wait();
        Directory.Delete(folder, true);
        base.Dispose();
    }

    [Fact]
    public void It_starts_with_the_first_search_and_knows_every_song_of_the_game()
    {
        var trove = TroveHelper.Instance;
        trove.StartLoadTrove();
        Stage.Frames(5);
        server.ShouldBeNull();

        // The same records that the catalogue holds, whose results and prices the player knows.
        var elise = Ask<ConfigSongDataItem>(answer => trove.SearchSong("fur elise", "", Fail, (songs, _, _, _) => answer(songs[0])));
        elise.ShouldBeSameAs(Config.configSongData!.GetSongDataItemById(elise.id));

        foreach (var download in (Action<string, string, Action<string>?, Action<float>?, Action<DownloadInfo>?>[])[trove.DownloadMp3, trove.DownloadLevelData, trove.DownloadPreviewMp3])
            Ask<DownloadInfo>(answer => download(elise.troveID, "", Fail, null, answer)).bytes!.Length.ShouldBeGreaterThan(500);

        var alike = Ask<List<ConfigSongDataItem>>(answer => trove.GetRecommendPlaylistBySong(elise, (songs, _, _) => answer(songs)));
        alike.ShouldNotBeEmpty();
        alike.ShouldNotContain(elise);

        foreach (var list in (string[])[ShippedTables.MainSongs, "kid_songdata_1"])
        {
            var songs = Config.configSongData = ShippedConfiguration.Songs(list);
            var count = songs.GetAllSong().Count;
            trove.ClearTroveState();
            trove.FilterMainSongList();
            Stage.Until(() => trove.FilterFinished).ShouldBeTrue();
            songs.GetAllSong().Count.ShouldBe(count, list);
        }
    }

    [Fact]
    public void What_kept_it_from_starting_may_be_over_later()
    {
        var rest = OwnServer.Rest;
        OwnServer.Rest = TimeSpan.Zero;
        var start = OwnServer.Start;
        OwnServer.Start = static () => throw new IOException("No space left on device");
        Found().ShouldBeEmpty();

        OwnServer.Start = start;
        Found().ShouldStartWith("http");
        OwnServer.Rest = rest;

        string Found()
        {
            var address = OwnServer.Address();
            Stage.Until(() => address.IsCompletedSuccessfully).ShouldBeTrue();
            return address.Result;
        }
    }

    [Fact]
    public void Without_any_server_the_most_played_songs_are_those_that_ship()
    {
        OwnServer.Start = null;
        var songs = Ask<List<ConfigSongDataItem>>(static answer => TroveHelper.Instance.GetSongByPlaylist("popular", 20, (songs, _, _) => answer(songs)));
        songs.Count.ShouldBe(20);
        songs.ShouldBeSubsetOf(Config.configSongData!.GetAllSong());
    }

    private static void Fail(string error) => throw new InvalidOperationException(error);

    private T Ask<T>(Action<Action<T>> question) where T : class
    {
        T? given = null;
        question(answer => given = answer);
        Stage.Until(() => given != null).ShouldBeTrue();
        return given!;
    }
}

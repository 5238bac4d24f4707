/*
 * Checks how the profile is sent to the server and which parts of the answer are taken over.
 * Answer starts a local server with a fixed reply and points the shared ParseCloudClient at it, so
 * it has to run before the hub uploads. The reply is handled as frames run, which is why the tests
 * call WaitFor before they look at the player.
 */
using Game.Core;
using Game.Tests.Core;
using Stage.Storage;

namespace Game.Tests.Profile;

public class CloudUploadTests : ProfileTest
{
    [Fact]
    public void A_better_result_reaches_the_server_once_uploads_are_armed()
    {
        using var server = Answer("""{"result":{"result_code":1,"server_time":1700000000000,"data":{"index_update":8,"coin":1}}}""");
        Player.Coin = 70;
        Player.playlists = [new() { id = "mine" }, new() { id = "gift-17" }];
        Preferences.SetText("playlistGiftId", "gift-17");

        Hub.SyncLocalData();
        Stage.Frames(5);
        server.Asked.ShouldBeEmpty();

        Hub.ReadyForSync(true);
        Hub.SyncLocalData();
        // Only index_update shows that the answer was handled: with result_code 1 its coin of 1 is
        // ignored and the player keeps 70.
        WaitFor(() => Player.index_update == 8);
        (Player.Coin, Player.is_need_sync, Hub.CanGetTimeServer()).ShouldBe((70, false, true));
        server.Asked.ShouldHaveSingleItem().ShouldSatisfyAllConditions(
            asked => asked.ShouldContain("UpdateUserData"), asked => asked.ShouldContain("mine"), asked => asked.ShouldNotContain("gift-17"));
    }

    [Fact]
    public void The_servers_balances_win_where_it_says_so()
    {
        // With result_code 100 the server's coin of 5 replaces 70, ruby -5 is raised to 0 and
        // level 0 to 1, while gacha_key stays 0 despite the 9.
        using var server = Answer("""{"result":{"result_code":100,"data":{"index_update":3,"coin":5,"ruby":-5,"level":0,"gacha_key":9}}}""");
        Player.Coin = 70;
        Hub.UploadDataToParse();
        WaitFor(() => Player.index_update == 3);
        (Player.Coin, Player.Ruby, Player.Level, Player.gacha_key).ShouldBe((5, 0, 1, 0));
    }

    [Fact]
    public void An_answer_for_the_player_before_changes_nothing()
    {
        using var server = Answer("""{"result":{"result_code":1,"data":{"index_update":8}}}""");
        (Player.FacebookId, Player.index_update) = ("anna", 4);
        Hub.UploadDataToParse();
        Player.FacebookId = "ben";
        WaitFor(() => server.Asked.Count > 0);
        // A request in Asked does not mean its answer was handled, so 40 more frames give a wrong
        // change time to show.
        for (var i = 0; i < 40; i++)
        {
            Thread.Sleep(5);
            Stage.Frames();
        }
        Player.index_update.ShouldBe(4);
    }

    [Theory]
    [InlineData("""{"result":{"result_code":1,"server_time":1700000000000}}""", true)]
    [InlineData("""{"result":{"result_code":0,"server_time":1700000000000}}""", false)]
    [InlineData("no answer", false)]
    public void A_refused_time_is_no_time(string reply, bool isNew)
    {
        using var server = Answer(reply);
        bool? heard = null;
        Hub.SyncTimeServerProcess(answer => heard = answer);
        WaitFor(() => heard != null);
        (heard, Hub.CanGetTimeServer()).ShouldBe((isNew, isNew));
    }

    private static LocalServer Answer(string reply)
    {
        var server = new LocalServer(_ => (200, reply));
        ParseCloudClient.Instance.serverURL = server.Address;
        return server;
    }
}

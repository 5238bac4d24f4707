using System.Text.Json;
using SocketIOClient.Transport;

namespace Server.Tests;

public sealed class BattleTests : ServerTest
{
    private const int CreateRoom = 7, JoinRoom = 8, KickOut = 4, ChooseSong = 5, Chat = 10, Score = 11, Move = 12, Ready = 13, QuickMatch = 14, Miss = 15, Fetch = 17, Report = 20;
    private const int RoomInfo = 1, Kicked = 3, Moved = 4, SongChosen = 6, ReadyToPlay = 8, Places = 9, ErrorToPlay = 10, Finish = 11, Banned = 14;

    private readonly ManualClock clock = new();

    protected override TimeProvider Clock => clock;

    [Fact]
    public async Task Friends_meet_in_a_room_with_a_password_play_and_meet_there_again()
    {
        using var anna = await Enter("Anna");
        using var ben = await Enter("Ben");
        var room = (await anna.Ask(CreateRoom, new { room_name = "Ours", password = "moon" })).GetProperty("unique_id").GetString();
        (await ben.Code(JoinRoom, new { unique_id = "0", password = "moon" })).ShouldBe(3);
        (await ben.Code(JoinRoom, new { unique_id = room, password = "sun" })).ShouldBe(6);
        var joined = await ben.Ask(JoinRoom, new { unique_id = room, password = "moon" });
        joined.GetRawText().ShouldNotContain("moon");
        joined.GetProperty("member_count").GetInt32().ShouldBe(2);

        await anna.Tell(ChooseSong, new { songId = 0, troveId = "abc", songName = "Far \"away\"", mp3File = "file:///etc/passwd" });
        var song = await ben.Hear(SongChosen);
        (song.GetProperty("songName").GetString(), song.GetProperty("mp3File").GetString()).ShouldBe(("Far \"away\"", ""));

        await Start(anna, ben);
        (await ben.Code(JoinRoom, new { unique_id = room })).ShouldBe(1);
        clock.Pass(30);
        await anna.Tell(Score, 50);
        await anna.Tell(Miss, 50);
        await anna.Heard();
        // As many are not enough for the lead.
        await ben.Tell(Score, 50);
        (await ben.Heard()).ShouldNotContain(static push => push.GetProperty("type").GetInt32() == Finish);
        await ben.Tell(Score, 51);
        Standing(await anna.Hear(Finish)).ShouldBe([(ben.Sid, 51, 1), (anna.Sid, 50, 2)]);

        // Nobody starts while Ben still looks at his victory.
        var reopened = await anna.Ask(Fetch);
        (reopened.GetProperty("status").GetInt32(), reopened.GetProperty("member_count").GetInt32()).ShouldBe((1, 1));
        await anna.Tell(Move);
        (await anna.Heard()).ShouldNotContain(static push => push.GetProperty("type").GetInt32() == Moved);
        (await ben.Code(JoinRoom, new { unique_id = room, password = "moon" })).ShouldBe(1);
        await Start(anna, ben);
    }

    [Fact]
    public async Task What_a_player_may_not_do_changes_nothing_for_the_others()
    {
        using var anna = await Enter("Anna");
        using var ben = await Enter("Ben");
        using var eve = await Enter("Eve");
        var room = await Meet(anna, ben);
        var other = (await eve.Ask(CreateRoom, new { room_name = new string('x', 5000), password = "" })).GetProperty("room_name").GetString();
        other!.Length.ShouldBe(40);
        await Start(anna, ben);
        clock.Pass(10);
        await ben.Heard();

        // Those who do not own it, or are not in it, or are too quick.
        await eve.Tell(KickOut, ben.Sid);
        await eve.Tell(ChooseSong, new { songId = 1 });
        await eve.Tell(Score, 20);
        await eve.Tell(9, new { unique_id = room });
        (await eve.Code(1, new { user_id = await Account("Anna"), user_name = "Anna" })).ShouldBe(7);
        foreach (var score in (object[])[1_000_000, -5, 1e300, "12", new { score = 5 }, new int[2000]]) await anna.Tell(Score, score);
        await anna.Tell(Move);
        await anna.Tell(4711, "?");
        await anna.Tell(Chat, new { content = new string('y', 3000) });
        await anna.Tell(Chat, new { content = "again, at once" });
        await anna.Heard();
        await eve.Heard();

        var heard = await ben.Heard();
        heard.Count.ShouldBe(1);
        heard[0].GetProperty("content").GetString()!.Length.ShouldBe(200);
        // A packet beyond all sizes ends its own connection only, perhaps before all of it is sent.
        await Record.ExceptionAsync(() => eve.Tell(Chat, new { content = new string('z', 100_000) }));
        await ben.Tell(Score, 20);
        Standing(await anna.Hear(Places)).ShouldBe([(ben.Sid, 20, 1), (anna.Sid, 0, 2)]);
    }

    [Fact]
    public async Task Whoever_was_reported_stays_quiet_after_coming_back()
    {
        var ticket = (await Call("CreateAccount", new { name = "Ben" })).Result.GetProperty("token").GetString();
        using var anna = await Enter("Anna");
        using var carl = await Enter("Carl");
        using (var ben = await Quiet(0))
        {
            var room = await Meet(anna, ben);
            (await carl.Code(JoinRoom, new { unique_id = room })).ShouldBe(1);
            foreach (var player in (BattleClient[])[anna, anna, carl]) await player.Ask(Report, new { sid = ben.Sid });
            (await ben.Heard()).ShouldNotContain(static push => push.GetProperty("type").GetInt32() == Banned);
            using var dora = await Enter("Dora");
            (await dora.Code(JoinRoom, new { unique_id = room })).ShouldBe(1);
            await dora.Ask(Report, new { sid = ben.Sid });
            (await ben.Hear(Banned)).GetProperty("banTime").GetInt32().ShouldBe(3600);
        }
        clock.Pass(600);
        (await Quiet(3000)).Dispose();
        clock.Pass(3001);
        (await Quiet(0)).Dispose();

        async Task<BattleClient> Quiet(int seconds)
        {
            var client = await BattleClient.Enter(Server.Address, "Ben", Guid.NewGuid().ToString("N"), token: ticket);
            (await client.Ask(1, new { user_id = "UserId_Ben" })).GetProperty("banTime").GetInt32().ShouldBe(seconds);
            return client;
        }
    }

    [Fact]
    public async Task Whoever_is_not_ready_in_time_holds_nobody_up()
    {
        using var anna = await Enter("Anna");
        using var ben = await Enter("Ben");
        using var eve = await Enter("Eve");
        var room = await Meet(anna, ben);
        (await eve.Code(JoinRoom, new { unique_id = room })).ShouldBe(1);
        await anna.Tell(Move);
        foreach (var player in (BattleClient[])[anna, ben])
        {
            await player.Hear(Moved);
            await player.Tell(Ready);
            await player.Heard();
        }
        clock.Pass(34);
        (await eve.Heard()).ShouldNotContain(static push => push.GetProperty("type").GetInt32() == Kicked);
        clock.Pass(2);
        (await eve.Hear(Kicked)).GetProperty("reason").GetInt32().ShouldBe(2);
        await ben.Hear(ReadyToPlay);
    }

    [Fact]
    public async Task A_battle_that_cannot_begin_leaves_no_room_with_nobody_in_it()
    {
        using var anna = await Enter("Anna");
        using var ben = await Enter("Ben");
        await Meet(anna, ben);
        await anna.Tell(Move);
        await anna.Hear(Moved);
        await anna.Tell(Ready);
        await anna.Heard();
        clock.Pass(36);
        await anna.Hear(ErrorToPlay);
        (await ben.Hear(Kicked)).GetProperty("reason").GetInt32().ShouldBe(2);
        (await anna.Ask(2)).GetProperty("room_list").GetArrayLength().ShouldBe(0);
    }

    [Theory, InlineData(10, true), InlineData(25, false)]
    public async Task A_lost_connection_keeps_its_place_for_a_while(double seconds, bool isInTime)
    {
        var key = Guid.NewGuid().ToString("N");
        using var anna = await Enter("Anna");
        using var ben = await Enter("Ben", key);
        await Meet(anna, ben);
        await Start(anna, ben);
        clock.Pass(20);
        await ben.Tell(Score, 40);
        await anna.Hear(Places);
        await BattleClient.Break(Server.Address, key);

        // Alone and without the lead, Anna plays on.
        clock.Pass(seconds);
        // What the last connection was called may have been lost too.
        using var back = await BattleClient.Enter(Server.Address, "Ben", key, "somebody");
        (back.Sid == ben.Sid).ShouldBe(isInTime);
        (await back.Code(Fetch)).ShouldBe(isInTime ? 1 : 3);
        // From then on they are there like anybody else.
        clock.Pass(15);
        await anna.Tell(Score, 41);
        Standing(await anna.Hear(isInTime ? Places : Finish)).ShouldBe([(anna.Sid, 41, 1), (ben.Sid, 40, 2)]);
    }

    [Fact]
    public async Task Whoever_connects_again_but_does_not_go_back_into_the_match_holds_nobody_up()
    {
        var key = Guid.NewGuid().ToString("N");
        using var anna = await Enter("Anna");
        using var ben = await Enter("Ben", key);
        await Meet(anna, ben);
        await Start(anna, ben);
        clock.Pass(10);
        await anna.Tell(Score, 10);
        await anna.Hear(Places);
        await BattleClient.Break(Server.Address, key);

        using var back = await Enter("Ben", key);
        back.Sid.ShouldBe(ben.Sid);
        await back.Heard();
        clock.Pass(21);
        Standing(await anna.Hear(Finish)).ShouldBe([(anna.Sid, 10, 1), (ben.Sid, 0, 2)]);
    }

    [Fact]
    public async Task A_quick_match_fills_with_computer_players_who_win_and_lose()
    {
        using var anna = await Enter("Anna");
        await anna.Tell(QuickMatch);
        await anna.Hear(RoomInfo);
        for (var i = 0; i < 7; i++) clock.Pass(2);
        var moved = await anna.Hear(Moved);
        moved.GetProperty("list_player_view").GetArrayLength().ShouldBe(4);
        moved.GetProperty("songData").GetProperty("midFile").GetString()!.ShouldStartWith("local_song/");
        await anna.Tell(Ready);
        await anna.Hear(ReadyToPlay);
        clock.Pass(30);
        Standing(await anna.Hear(Places)).Count(static row => row.Score > 0).ShouldBeGreaterThan(0);
        await anna.Ask(Miss, 0);
        clock.Pass(600);
        var finish = Standing(await anna.Hear(Finish));
        finish.Select(static row => row.Score).ShouldBeInOrder(SortDirection.Descending);
        finish.Count.ShouldBe(4);
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task Who_comes_by_requests_hears_and_says_as_much(bool isMovingToSocket)
    {
        using var anna = await Enter("Anna");
        using var ben = await BattleClient.Enter(Server.Address, "Ben", new() { Transport = TransportProtocol.Polling, AutoUpgrade = isMovingToSocket, Reconnection = false });
        await Meet(anna, ben);
        await Start(anna, ben);
        clock.Pass(30);
        for (var score = 1; score <= 20; score++) await ben.Tell(Score, score);
        (await ben.Heard()).Count(static push => push.GetProperty("type").GetInt32() == Places).ShouldBe(20);
        await ben.Tell(Miss, 20);
        await ben.Heard();
        await anna.Tell(Score, 21);
        Standing(await anna.Hear(Finish)).ShouldBe([(anna.Sid, 21, 1), (ben.Sid, 20, 2)]);
    }

    private async Task<string> Account(string name) => (await Call("CreateAccount", new { name })).Result.GetProperty("id").GetString()!;

    private Task<BattleClient> Enter(string name, string key = "") => BattleClient.Enter(Server.Address, name, key);

    private static async Task<string> Meet(BattleClient host, BattleClient guest)
    {
        var room = (await host.Ask(CreateRoom, new { room_name = "Ours", password = "" })).GetProperty("unique_id").GetString()!;
        (await guest.Code(JoinRoom, new { unique_id = room, password = "" })).ShouldBe(1);
        return room;
    }

    private static async Task Start(BattleClient host, BattleClient guest)
    {
        await guest.Tell(Move);
        await host.Tell(Move);
        foreach (var player in (BattleClient[])[host, guest])
        {
            await player.Hear(Moved);
            await player.Tell(Ready);
        }
        await host.Hear(ReadyToPlay);
        await guest.Hear(ReadyToPlay);
    }

    private static List<(string Sid, int Score, int Rank)> Standing(JsonElement push) =>
        [.. push.GetProperty("list_player_view").EnumerateArray().Select(static row => (row.GetProperty("sid").GetString()!, row.GetProperty("score").GetInt32(), row.GetProperty("rank").GetInt32())).OrderBy(static row => row.Item3)];
}

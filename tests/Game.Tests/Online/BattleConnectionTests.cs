using System.Text.Json.Nodes;
using Game.Core;
using Game.DevTools;
using Game.Online;
using Game.Services;
using Game.Social;
using Game.Tests.Profile;
using Server;

namespace Game.Tests.Online;

/// <summary>Two players on the server that the game brings.</summary>
public sealed class BattleConnectionTests : ProfileTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("chordara-battle").FullName;
    private readonly SocketIOManager anna = new(), ben = new();
    private readonly List<string> heard = [];
    private GameServer? server;

    public BattleConnectionTests()
    {
        OwnServer.Start = async () => (server = await GameServer.StartAsync(new ServerOptions(folder, IsQuiet: true))).Address;
        OwnServer.Reset();
        anna.TestInit();
        ben.TestInit();
    }

    public override void Dispose()
    {
        anna.Close();
        ben.Close();
        FacebookManager.Instance.FBLogout();
        OwnServer.Start = null;
        OwnServer.Reset();
        StopServer();
        Directory.Delete(folder, true);
        base.Dispose();
    }

    [Fact]
    public void Two_players_share_a_room_and_what_happens_in_it()
    {
        AbTests.Enter(Game.Config.ABName.AB_CUSTOM_MATCH_CHAT);
        anna.Emit(new JsonObject { ["type"] = (int)RequestType.RequestRoomList }, (_, _) => heard.Add("an answer without a connection"));
        Login(anna, "Anna");
        Login(ben, "Ben");
        anna.Room = Ask<RoomServerData>(anna, RequestType.CreateRoom, new JsonObject { ["room_name"] = "Ours", ["password"] = "moon" });
        Ask<ListServerRoom>(ben, RequestType.RequestRoomList).room_list!.ShouldHaveSingleItem().password.ShouldBe("HAVE_PASS");
        Join("sun").result_code.ShouldBe((int)ResponseType.Wrong_Password);
        ben.Room = Join("moon");
        ben.Room.list_player_view!.Select(static player => player.user_name).ShouldBe(["Anna", "Ben"]);
        Until(() => anna.Room!.member_count == 2);

        ben.OnRoomChat += (speaker, line) => heard.Add($"{ben.Room!.GetPlayer(speaker)!.user_name}: {line}");
        Tell(anna, RequestType.Chat, new JsonObject { ["content"] = "Say \"hi\"\n" });
        Tell(anna, RequestType.ChooseSong, new DataSongInfor { troveId = "far-away", songName = "Far Away" }.ToJsonObject());
        Until(() => ben.Room!.songData?.troveId == "far-away");
        heard.ShouldBe(["Anna: Say \"hi\"\n"]);

        ben.OnPlayerWasKicked += reason => heard.Add(reason.ToString());
        Tell(anna, RequestType.KickOut, ben.sid);
        Until(() => heard.Contains(nameof(ReasonKickOut.OwnerKicked)));
        ben.Room.ShouldBeNull();
        heard.Count.ShouldBe(2);

        RoomServerData Join(string password) => Ask<RoomServerData>(ben, RequestType.JoinRoom, new JsonObject { ["unique_id"] = anna.Room!.unique_id, ["password"] = password });
    }

    [Fact]
    public void An_end_that_the_game_wants_is_quiet_and_any_other_is_told_while_the_room_still_stands()
    {
        foreach (var player in (SocketIOManager[])[anna, ben])
        {
            Login(player, "Somebody");
            player.Room = Ask<RoomServerData>(player, RequestType.CreateRoom, new JsonObject());
            player.OnDisconnected += () => heard.Add($"{player.Room?.unique_id} {player.isLogin}");
        }
        var room = ben.Room!.unique_id;
        anna.Close();
        anna.IsConnected().ShouldBeFalse();
        Until(() => Ask<ListServerRoom>(ben, RequestType.RequestRoomList).room_list!.Count == 1);

        StopServer();
        Until(() => heard.Count > 0);
        heard.ShouldBe([$"{room} True"]);
        (ben.Room, ben.sid, ben.isLogin, ben.IsConnected()).ShouldBe((null, "", false, false));

        // Nobody is there any more.
        ben.Connect(MutiplayerMode.QuickMatch);
        Until(() => heard.Count == 2);
    }

    [Fact]
    public void A_server_that_is_not_heard_any_more_is_as_good_as_gone()
    {
        // It asks every ten seconds whether somebody is there.
        var carl = new SocketIOManager();
        carl.Initialize(new ConfigSocketClient { pingTimeout = 1 });
        carl.OnDisconnected += () => heard.Add("lost");
        Login(carl, "Carl");
        Until(() => heard.Count > 0);
        carl.IsConnected().ShouldBeFalse();
    }

    /// <summary>Away from the game's thread, which waits for it.</summary>
    private void StopServer()
    {
        if (server is { } running) Task.Run(async () => await running.DisposeAsync()).Wait();
        server = null;
    }

    [Fact]
    public void A_screen_logs_the_player_in_with_their_account_and_only_hosts_do_what_hosts_may()
    {
        // Frames fly by here, and the server answers in its own time.
        Stage.Step = 0.00001;
        Config.configs!.ENABLE_FACEBOOK = true;
        PlayerSignIn.Start();
        // The newest one is that of the screens.
        new SocketIOManager().TestInit();
        Player.Level = 7;
        var screen = Stage.Scene.Add("Login").Add<BattleModeLogin>();
        var done = 0;
        screen.ConnectBattleMode(MutiplayerMode.CustomMatch, () => done++);
        Until(() => done == 1);
        Player.facebook_id.ShouldNotBeNullOrEmpty();
        var own = Service.CurrentBattleUser!;
        (own.user_id, own.level, own.sid).ShouldBe((Player.facebook_id, 7, SocketIOManager.Instance.sid));

        ResponseType? created = null, switched = null;
        screen.CreateRoom("Ours", "", code => created = code);
        Until(() => created == ResponseType.Ok);
        ClientHandler.IsOwner().ShouldBeTrue();
        ClientHandler.GetCurrentPlayer()!.user_id.ShouldBe(Player.facebook_id);

        // Somebody else, without the ticket, with the id of this account.
        (var ticket, ParseCloudClient.AccountToken) = (ParseCloudClient.AccountToken, "");
        Login(ben, "Ben");
        Ask<ServerPlayerView>(ben, RequestType.Login, new ServerPlayerView { user_id = Player.facebook_id }.ToJsonObject()).result_code.ShouldBe((int)ResponseType.LogIn_Fail);
        ben.Room = Ask<RoomServerData>(ben, RequestType.JoinRoom, new JsonObject { ["unique_id"] = SocketIOManager.Instance.Room!.unique_id, ["password"] = "" });
        Until(() => SocketIOManager.Instance.Room!.member_count == 2);

        screen.ChangeAutoMode(true, code => switched = code);
        Until(() => switched == ResponseType.Ok && ben.Room.auto_mode);
        SocketIOManager.Instance.Room!.owner = ben.sid;
        screen.KickOut(ben.sid);
        screen.ChangeAutoMode(false, _ => heard.Add("an answer for a guest"));
        Ask<ListServerRoom>(ben, RequestType.RequestRoomList).room_list!.ShouldHaveSingleItem().auto_mode.ShouldBeTrue();
        heard.ShouldBeEmpty();

        // The other kind of match needs a connection of its own.
        ParseCloudClient.AccountToken = ticket;
        screen.ConnectBattleMode(MutiplayerMode.QuickMatch, () => done++);
        Until(() => done == 2);
        Until(() => ben.Room.member_count == 1);
        SocketIOManager.Instance.Close();
    }

    [Fact]
    public void The_test_requests_reach_the_server()
    {
        Stage.Step = 0.00001;
        new SocketIOManager().TestInit();
        var test = Stage.Scene.Add("Test").Add<MMM>();
        test.ConnectSS();
        Until(ClientHandler.IsConnected);
        test.Loginqq();
        Until(static () => SocketIOManager.Instance.isLogin);
        test.CreateRoom();
        Until(static () => SocketIOManager.Instance.Room != null);
        test.ChooseSong();
        test.ChangeAutoMode();
        Until(static () => SocketIOManager.Instance.Room is { auto_mode: true, songData.songId: 552 });
        test.LeaveRoom();
        Until(static () => SocketIOManager.Instance.Room == null);
        SocketIOManager.Instance.Close();
    }

    private void Login(SocketIOManager player, string name)
    {
        var isOpen = false;
        player.OnConnected += () => isOpen = true;
        player.Connect(MutiplayerMode.CustomMatch);
        Until(() => isOpen);
        var answer = Ask<ServerPlayerView>(player, RequestType.Login, new ServerPlayerView { type = 1, user_id = "UserId_" + name, user_name = name }.ToJsonObject());
        answer.result_code.ShouldBe((int)ResponseType.Ok);
        (player.sid, player.isLogin) = (answer.sid!, true);
    }

    private T Ask<T>(SocketIOManager player, RequestType type, JsonNode? data = null) where T : class, IBaseResponse, new()
    {
        T? answer = null;
        player.Emit<T>(new JsonObject { ["type"] = (int)type, ["data"] = data }, reply => answer = reply);
        Until(() => answer != null);
        return answer!;
    }

    private static void Tell(SocketIOManager player, RequestType type, JsonNode data) => player.Emit(new JsonObject { ["type"] = (int)type, ["data"] = data });

    private void Until(Func<bool> condition) => Stage.Until(condition).ShouldBeTrue();
}

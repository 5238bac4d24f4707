using System.Text.Json.Nodes;
using Game.App;
using Game.Core;
using Game.Online;
using Game.Tests.Gameplay;
using Server;
using Stage.Nodes;
using Stage.Platform;
using Stage.Storage;

namespace Game.Tests.Online;

/// <summary>A room before the match, used as a player would.</summary>
public sealed class LobbyTests : IDisposable
{
    private readonly SceneRig rig = new();

    private readonly string folder = Directory.CreateTempSubdirectory("chordara-lobby").FullName;
    private GameServer? server;

    public void Dispose()
    {
        SocketIOManager.Instance.Close();
        if (server is { } running) Task.Run(async () => await running.DisposeAsync()).Wait();
        Directory.Delete(folder, true);
        rig.Dispose();
    }

    [Fact]
    public void Escape_closes_what_lies_over_the_room_before_it_leaves()
    {
        new SocketIOManager().TestInit();
        SocketIOManager.Instance.Room = new RoomServerData { room_type = (int)ROOM_TYPE.NORMAL, list_player_view = [new() { sid = "own", user_name = "Anna" }] };
        Preferences.SetInt(ChatCharController.TermsKey, 1);
        SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.NORMAL);
        rig.Seconds(2);
        var (chat, menu) = (SceneTree.Find<ChatCharController>()!, SceneTree.FindNode("PlayerMenu")!);

        chat.CheckShowChat();
        Escape();
        chat.onShowChatBox.ShouldBeFalse();
        rig.Press(SceneTree.FindNode("Players")!, "Seat");
        menu.IsOn.ShouldBeTrue();
        Escape();
        menu.IsOn.ShouldBeFalse();
        SSSceneManager.Instance!.TopScreen.ShouldBe(nameof(Scenes.Lobby));

        // Nobody has to be asked any more.
        SocketIOManager.Instance.Room = null;
        Escape();
        SSSceneManager.Instance!.TopScreen.ShouldBe(nameof(Scenes.RoomPlayer));
    }

    [Fact]
    public void The_menu_of_a_player_who_leaves_does_not_stay_open_for_the_next_one_in_their_place()
    {
        new SocketIOManager().TestInit();
        SocketIOManager.Instance.Room = new RoomServerData { room_type = (int)ROOM_TYPE.NORMAL, list_player_view = [new() { sid = "ben" }, new() { sid = "carl" }] };
        SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.NORMAL);
        rig.Seconds(2);
        rig.Press(SceneTree.FindNode("Players")!, "Seat");
        var menu = SceneTree.FindNode("PlayerMenu")!;
        Tell("ben", "carl", "dora");
        menu.IsOn.ShouldBeTrue();
        Tell("carl", "dora");
        menu.IsOn.ShouldBeFalse();

        static void Tell(params string[] here) => SocketIOManager.Instance.Take(new JsonObject
        {
            ["type"] = (int)MessageTypeFromServer.OnRoomInfoStatus, ["list_player_view"] = new JsonArray([.. here.Select(static sid => new JsonObject { ["sid"] = sid })]),
        });
    }

    [Fact]
    public void Whoever_comes_while_the_host_starts_plays_too()
    {
        new SocketIOManager().Initialize(new ConfigSocketClient { url = StartServer() });
        SocketIOManager.Instance.Connect(MutiplayerMode.CustomMatch);
        rig.Until(SocketIOManager.Instance.IsConnected, "the connection");
        SocketIOManager.Instance.Room = new RoomServerData { room_type = (int)ROOM_TYPE.NORMAL, status = (int)ROOM_STATUS.WAIT_SYNC, list_player_view = [new() { sid = "host" }, new() { sid = "own" }] };
        SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.NORMAL);
        rig.Until(static () => SSSceneManager.Instance!.TopScreen == nameof(Scenes.GamePlayOnline), "the match");
    }

    [Fact]
    public void The_song_of_a_stranger_does_not_take_the_place_of_ones_own_files()
    {
        var own = SceneRig.Song(5);
        var told = new DataSongInfor { songId = 5, songName = "Mine now" };
        told.midFile = told.musicMidi = "https://elsewhere.example/" + Path.GetFileName(own.NoteDataUrl);
        told.mp3File = "https://elsewhere.example/other.ogg";
        var song = BattleSongs.ToPlay(told);
        (song.NoteDataUrl, song.urlAudioFile).ShouldBe((own.NoteDataUrl, "https://elsewhere.example/other.ogg"));
        song.GetAudioFileName().ShouldNotBe(own.GetAudioFileName());
    }

    /// <summary>Only for battles: the rest of the game stays alone. It starts away from the game's thread, which waits for it.</summary>
    private string StartServer() => (server = Task.Run(() => GameServer.StartAsync(new ServerOptions(folder, IsQuiet: true))).Result).Address;

    private void Escape()
    {
        rig.Key(Key.Escape, true);
        rig.Key(Key.Escape, false);
        rig.Seconds(1);
    }
}

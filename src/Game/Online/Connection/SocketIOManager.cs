using System.Collections;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Game.Profile;
using Stage.Device;
using Stage.Storage;
using Stage.Web;

namespace Game.Online;

/// <summary>
/// The one connection to the battle server, and what is known through it: who the player is there, and the room. Everything here
/// happens on the game's thread.
/// </summary>
/// <remarks>
/// Nothing reconnects by itself: a lost connection clears everything, after <see cref="OnDisconnected"/>. Whoever connects and logs in
/// again within some seconds is the same player to the server, still in the room; fetch it then.
/// </remarks>
public sealed partial class SocketIOManager
{
    private const string Request = "request";

    /// <summary>The port of the server that new versions are tried on, in place of the players' one.</summary>
    private const string PlayersPort = ":6969", TestPort = ":6968";

    private BattleSocket? client;

    /// <summary>By it the server knows the player again after a lost connection.</summary>
    private string key = NewKey();

    public SocketIOManager() => Instance = this;

    public static SocketIOManager Instance { get; private set; } = null!;

    public ConfigSocketClient? m_config { get; private set; }

    public bool isInit { get; private set; }

    /// <summary>Null outside of rooms.</summary>
    public RoomServerData? Room { get; set; }

    /// <summary>What the server calls this player; empty before the login.</summary>
    public string sid { get; set; } = "";

    public bool isLogin { get; set; }

    public MutiplayerMode mode { get; private set; }

    /// <summary>Prepares the connection; nothing is sent before somebody asks for a battle.</summary>
    public static void Start()
    {
        if (Instance is { } before) before.Close();
        new SocketIOManager().TestInit();
        GlobalService.Instance.BattleRoom = static () => Instance.Room is { } room ? (room.room_type, room.owner == Instance.sid) : null;
    }

    public void TestInit() => Initialize(new ConfigSocketClient());

    /// <summary>The first settings stay.</summary>
    public void Initialize(ConfigSocketClient config)
    {
        if (isInit) return;
        if (Preferences.GetInt("gm_battle_mode") == 1) config.url = config.url.Replace(PlayersPort, TestPort);
        m_config = config;
        isInit = true;
    }

    public bool IsConnected() => isInit && client is { IsConnected: true };

    /// <summary><see cref="OnConnected"/> or <see cref="OnDisconnected"/> tells how it went.</summary>
    public void Connect(MutiplayerMode mode)
    {
        this.mode = mode;
        // An open one serves, and one on its way will.
        if (client != null) return;
        var socket = client = new BattleSocket(m_config ?? throw new InvalidOperationException("Initialize the connection first"), key);
        socket.Opened += () => Do(socket, OnConnected);
        socket.Closed += () => Do(socket, Lose);
        socket.Received += body => Do(socket, () => Take(body));
        socket.Connect();
    }

    /// <summary>Nobody is told of an end that the game itself wants.</summary>
    public void Close()
    {
        if (client == null) return;
        // The next connection may reach the server before this goodbye, which would then mean nobody.
        if (client.IsConnected) key = NewKey();
        client.Close();
        client = null;
        isLogin = false;
        Room = null;
        sid = "";
    }

    /// <summary>Without a connection a request is dropped, and never answered.</summary>
    public void Emit(JsonObject body)
    {
        if (IsConnected()) client!.Emit(Request, body);
    }

    public void Emit(JsonObject body, Action<ResponseType, JsonObject>? callback)
    {
        if (!IsConnected()) return;
        var socket = client!;
        socket.Emit(Request, body, reply => Do(socket, () => callback?.Invoke((ResponseType)(reply.Whole("result_code") ?? 0), reply)));
    }

    public void Emit(IBaseRequest request) => Emit(request.ToJsonObject());

    public void Emit<T>(JsonObject body, Action<T>? callback) where T : IBaseResponse, new() => Emit(body, (_, reply) =>
    {
        var answer = new T();
        answer.AppendJsonObject(reply);
        callback?.Invoke(answer);
    });

    public void Emit<T>(IBaseRequest request, Action<T>? callback) where T : IBaseResponse, new() =>
        Emit(new JsonObject { ["type"] = request.type, ["data"] = request.ToJsonObject() }, callback);

    /// <summary>A routine for the screen that asks: whether a public site answers.</summary>
    public IEnumerator CheckInternetConnection(Action<bool> callback)
    {
        if (Settings.Get("InternetCheckUrl") is not { Length: > 0 } site)
        {
            callback(Reachability.IsOnline);
            yield break;
        }
        using var request = WebRequest.Get(site).Send();
        yield return request;
        callback(request.Error == null);
    }

    private static string NewKey() => RandomNumberGenerator.GetHexString(40, true);

    /// <summary>What an earlier connection still has to say concerns nobody.</summary>
    private void Do(BattleSocket from, Action action) => MainThread.Do(() =>
    {
        if (from == client) action();
    });

    /// <summary>The listeners still see the room.</summary>
    private void Lose()
    {
        OnDisconnected();
        Close();
    }
}

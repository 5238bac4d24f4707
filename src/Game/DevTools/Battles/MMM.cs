/*
 * Wraps the calls of ClientHandler in methods without parameters, so that a plain button can send
 * each of them. The values come from constants, from settings with a fallback, or from the public
 * fields. Answers arrive through the callbacks passed along or through the overridden On methods,
 * and both end in Tell, which writes them to the log.
 */
using Game.Online;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Tries the battle server by hand: each method sends one request with the same made-up player, room or song, and the log tells what comes back.</summary>
public sealed class MMM : ClientHandler
{
    private const string Area = "battles";

    /// <summary>Whom <see cref="KickOutMMM"/> removes.</summary>
    public string sidKickOut = "";

    /// <summary>What <see cref="ConnectSS"/> connects for.</summary>
    public MutiplayerMode wanted = MutiplayerMode.CustomMatch;

    /// <summary>
    /// Raised by SyncScore and PlayerDied alike, before sending: two syncs and then a death send 1,
    /// 2 and 3.
    /// </summary>
    public int score { get; private set; }

    /// <summary>
    /// The setting wins over the text given here, so another room can be tried without a new build.
    /// </summary>
    private static string RoomName => Settings.Get("TEST_ROOM", "Test room");

    private static string Password => Settings.Get("TEST_ROOM_PASSWORD", "1234");

    public void ConnectSS() => Connect(wanted);

    public void ClosetSS() => Close();

    public void Loginqq() => Login(new ServerPlayerView
    {
        user_id = "UserId_900000001", user_name = "ID_900000001", elo = 1_000_001, win = 1001, lose = 90, crown = 90, level = 80, country = "us",
    }, static (code, _) => Tell($"login: {code}"));

    /// <summary>
    /// Shares its name with the inherited request; the arguments select that one, so this does not
    /// call itself.
    /// </summary>
    public void CreateRoom() => CreateRoom(RoomName, "", TellRoom);

    public void JoinRoom() => JoinRoom("1", Password, TellRoom);

    public void LeaveRoom() => LeaveRoom(static code => Tell($"left: {code}"));

    public void GetRoomList() => GetAvailableRoomList(static list =>
    {
        // Only the first room is logged; a missing or empty list logs nothing.
        if (list.room_list is { Count: > 0 } rooms) Tell($"first room: {rooms[0].room_name}");
    });

    public void Chatt() => Chat(Settings.Get("TEST_CHAT", "Hello from the test"));

    public void ChooseSong() => ChooseSong(new DataSongInfor
    {
        songId = 552, songName = "Test song", author = Settings.Get("TEST_ARTIST", "Test artist"), midFile = "https://example.org/test.mid", mp3File = "https://example.org/test.mp3",
    });

    /// <summary>
    /// Asks for the opposite of the room's present mode. Without a room the pattern does not match
    /// either, so it asks for true.
    /// </summary>
    public void ChangeAutoMode() => ChangeAutoMode(Room is not { auto_mode: true }, static _ => Tell($"starts by itself: {Room?.auto_mode}"));

    public void JoinQuick() => JoinQuickMatch();

    public void KickOutMMM() => KickOut(sidKickOut);

    public void Ready2PlayM() => Ready2Play();

    public void Move2GamePlaysss() => Move2GamePlay();

    public void SyncScore() => SyncScore(++score);

    public void PlayerDied() => PlayerDie(++score);

    protected override void OnRoomChat(string sid, string content) => Tell($"Message[CHAT] : {sid} : {content}");

    protected override void OnRoomMove2GamePlay(RoomServerData room) => Tell(JsonMapper.Write(room));

    /// <summary>
    /// Logs the whole room as JSON, so that any field of it can be checked after a change.
    /// </summary>
    protected override void OnRoomSyncStatus(RoomServerData room) => Tell(JsonMapper.Write(room));

    protected override void OnRoomUpdateSongInfo(DataSongInfor song) => Tell(song.ToJsonObject().ToJsonString());

    protected override void OnPlayerWasKicked(ReasonKickOut reason) => Tell($"removed: {reason}");

    private static void TellRoom(ResponseType code) => Tell($"room: {code} {Room?.room_name}");

    private static void Tell(string text) => Stage.Log.Info(Area, text);
}

/*
 * Draws one room as a row and handles the tap on it. Lay builds the parts, and ResetUI fills them
 * for a room and stores the callback for joining, so a row can be given another room later.
 * JoinRoom then explains why the room is barred, joins at once, or asks for the password first.
 */
using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Ui;

namespace Game.Online;

/// <summary>A room that somebody has opened. A tap enters it, after its password where it has one.</summary>
public sealed class RoomListItem : TapPart
{
    public const float High = 148;

    /// <summary>
    /// A mark in the room's password field that one is needed, not the password itself; another
    /// value there counts as an open room.
    /// </summary>
    private const string HAVE_PASS = "HAVE_PASS";

    private Label roomID = null!, roomName = null!, status = null!;
    private Image IconLock = null!;
    private Group all = null!;
    private RoomServerData? room;
    private Action<string, string>? onJoinRoom;

    /// <summary>There is a free place, and the match has not begun.</summary>
    public bool canJoin { get; private set; }

    protected internal override Vector2 NaturalSize => new(1000, High);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        all = Box.AddBox("All").Fill().With<Group>(static group => group.BlocksPresses = false);
        var inside = all.Box();
        var number = inside.AddBox("Number").PlaceMiddle(Anchor.Left, 100, 0, 136, 84);
        number.AddArt("ui/chip");
        roomID = number.AddBox("Text").Fill(8, 0, 8, 0).AddLabel("", TypeScale.Text.Centred().Bold().Number());
        roomName = inside.AddBox("Name").FillTop(54, 26, 200, 260).AddLine("", TypeScale.Text.Bold());
        status = inside.AddBox("Status").FillTop(44, 80, 200, 260).AddLine("", TypeScale.Small, Palette.QuietText);
        IconLock = inside.AddBox("Lock").PlaceMiddle(Anchor.Right, -160, 0, 52, 52).AddArt("icons/lock", Palette.Gold);
        inside.AddBox("Go").PlaceMiddle(Anchor.Right, -64, 0, 44, 44).AddArt("icons/next", Palette.QuietText);
        TakeTaps();
        Clicked = JoinRoom;
    }

    /// <param name="join">Told the room's number and the password.</param>
    public void ResetUI(RoomServerData shown, Action<string, string> join)
    {
        (room, onJoinRoom, canJoin) = (shown, join, RoomListController.IsJoinable(shown));
        roomID.Text = shown.unique_id ?? "";
        roomName.Say(Words.Plain(shown.room_name));
        // A room with a free place that still cannot be joined must have another status than open
        // or closed, so it is shown as playing. Otherwise the count is shown, as in 4 of 4 for a
        // full one.
        status.Say(!canJoin && shown.member_count < shown.max_player ? "Battle.Rooms.Playing" : Words.Of("Battle.Rooms.Players", shown.member_count, shown.max_player));
        status.Colour = canJoin ? Palette.Mint : Palette.QuietText;
        IconLock.Node.IsOn = shown.password == HAVE_PASS;
        // Dimmed but still tappable, so that a tap can say why the room is barred.
        all.Alpha = canJoin ? 1 : 0.5f;
    }

    private void JoinRoom()
    {
        // Without an id or a callback, as before the first ResetUI, a tap does nothing.
        if (room is not { unique_id: { } number } wanted || onJoinRoom is not { } join) return;
        // Open or closed and yet not joinable means that no place is free, hence the text for a
        // full room; another status gets the one for a room that is playing.
        // RoomPlayerHandler.KeyOf uses the same two keys for the server's refusals.
        if (!canJoin) MessageOnline.Show(wanted.RoomStatus() is ROOM_STATUS.OPEN or ROOM_STATUS.CLOSED ? "432" : "433");
        else if (wanted.password != HAVE_PASS) join(number, "");
        else SceneManager.Instance.OpenPopup(Scenes.JoinAndCreateRoomPopUp, new RequestJoinAndCreate((int _, string password) => join(number, password), JoinAndCreateController.TYPE.INPUT_PASS));
    }
}

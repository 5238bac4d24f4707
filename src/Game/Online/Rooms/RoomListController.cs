/*
 * Shows the open rooms and offers refreshing, sorting, creating and joining by number. A request
 * goes out through MultiPlayerJoinRoomHandler, and the answer comes back later to EventRoomList.
 * The last answer is kept in roomAvailable, so sorting works on it without asking the server
 * again. ResetRoomItem turns it into the sorted list that the rows read by index. Until an answer
 * comes, ShowWaiting fills an empty page with placeholder rows.
 */
using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Lists the open rooms, those with a free place first.</summary>
public sealed class RoomListController : Component
{
    private MultiPlayerJoinRoomHandler mJoinHandle = null!;
    private Page page = null!;
    private ActionButton create = null!, join = null!;
    private Box arrow = null!;
    private Waiting? waiting;
    /// <summary>
    /// The rows look their room up here by index, so it must be replaced before the page's count is
    /// set.
    /// </summary>
    private List<RoomServerData> shown = [];
    private ListServerRoom? roomAvailable;

    /// <summary>
    /// True puts the rooms that can be joined first, false puts them last.
    /// </summary>
    public bool isSortAscending { get; private set; } = true;

    public static RoomListController Build(Page page, MultiPlayerJoinRoomHandler screen) => page.Node.Add<RoomListController>(list =>
    {
        (list.mJoinHandle, list.page) = (screen, page);
        page.Header.Action("retry", list.RequestRoomList, "Refresh");
        list.arrow = page.Header.Box.AddBox("Sort").PlaceMiddle(Anchor.Right, -204, 0, 96, 96);
        list.arrow.AddRoundButton("down", list.SortBtnTap);
        page.List.Kind = PartBoxes.Rows<RoomListItem>((row, index) => row.ResetUI(list.shown[index], screen.OnJoinCustomRoom));
        var foot = page.Box.AddBox("Ways").FillBottom(ActionButton.MainHeight, 40, Space.Page, Space.Page);
        list.join = foot.AddPart<ActionButton>("Join").Show("Battle.Rooms.Number", sign: "search").OnClick(list.JoinRoom);
        list.create = foot.AddPart<ActionButton>("Create").Show("410", ButtonLook.Primary, "plus").OnClick(list.CreatRoom);
        foot.Row(Anchor.Middle, 0, new System.Numerics.Vector2(488, ActionButton.MainHeight), 24, list.join.Box, list.create.Box);
        page.Room.Fill(0, 196, 0, Header.Height);
    });

    /// <summary>Nothing can be asked before the player is logged in.</summary>
    public void WaittingForLogin()
    {
        page.Empty.Hide();
        ShowWaiting(true);
        // Both buttons stay off until the login is done; a list that arrives turns them on as
        // well.
        create.Button.Interactable = join.Button.Interactable = RoomPlayerHandler.IsLogined();
    }

    public void RequestRoomList()
    {
        WaittingForLogin();
        mJoinHandle.OnRequestRoomList();
    }

    public void EventRoomList(ListServerRoom? list)
    {
        // Ends the wait even when the server gave no list; the rooms from the last answer then
        // stay on the page.
        ShowWaiting(false);
        if (list == null) return;
        roomAvailable = list;
        // A new list goes back to joinable rooms first, whatever was chosen before. This must come
        // before ResetRoomItem, which sorts by that choice.
        SortStatus(true);
        ResetRoomItem(list);
    }

    public void SortBtnTap()
    {
        SortStatus(!isSortAscending);
        // Before the first list there is nothing to sort, and just the arrow turns.
        if (roomAvailable != null) ResetRoomItem(roomAvailable);
    }

    public void CreatRoom()
    {
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.ONLINEMODE_CM_CREATEROOM_CLICK);
        SceneManager.Instance.OpenPopup(Scenes.JoinAndCreateRoomPopUp, new RequestJoinAndCreate(mJoinHandle.OnCreateRoom, JoinAndCreateController.TYPE.CREATE));
    }

    public void JoinRoom()
    {
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.ONLINEMODE_CM_JOINROOM_CLICK);
        SceneManager.Instance.OpenPopup(Scenes.JoinAndCreateRoomPopUp, new RequestJoinAndCreate((int number, string password) =>
        {
            AnalyticsHelper.Instance.LogNormalAnalytic("MP_Custom_Joinroom");
            // The room's id travels as text. Leading zeros are gone by now: "00123" was read as
            // 123 and is sent as "123".
            mJoinHandle.OnJoinCustomRoom(number.ToString(), password);
        }, JoinAndCreateController.TYPE.JOIN));
    }

    /// <summary>
    /// Either status will do, but a free place is needed in both cases: 3 of 4 can be joined, 4 of
    /// 4 cannot.
    /// </summary>
    internal static bool IsJoinable(RoomServerData room) => room.RoomStatus() is ROOM_STATUS.OPEN or ROOM_STATUS.CLOSED && room.member_count < room.max_player;

    private void SortStatus(bool ascending)
    {
        isSortAscending = ascending;
        arrow.Node.Find("Icon")!.Get<Image>()!.ShowIcon(ascending ? "down" : "up");
    }

    private void ResetRoomItem(ListServerRoom list)
    {
        create.Button.Interactable = join.Button.Interactable = true;
        // False sorts before true. With joinable rooms first, a joinable one gives true != true,
        // which is false, and so leads; the other way round it gives true and goes last. OrderBy
        // is stable, so rooms of the same kind keep the server's order. A missing list counts as
        // empty.
        shown = [.. (list.room_list ?? []).OrderBy(room => IsJoinable(room) != isSortAscending)];
        page.List.Count = shown.Count;
        page.List.Refresh();
        // With fewer than two rooms there is no order to change.
        arrow.Node.IsOn = shown.Count > 1;
        if (shown.Count == 0) page.Empty.Show("users", "Battle.Rooms.None", "435");
        else page.Empty.Hide();
    }

    private void ShowWaiting(bool isWaiting)
    {
        // An earlier placeholder is ended first, so two cannot lie on top of each other.
        if (waiting.IsAlive()) waiting!.Done();
        // Used just while no rooms are shown: a refresh leaves the present rooms in view instead
        // of covering them.
        waiting = isWaiting && shown.Count == 0 ? page.Room.AddPart<Waiting>().Rows(RoomListItem.High, 6, hasPicture: false) : null;
        waiting?.Box.Fill(Space.Page, 0, Space.Page, 60);
    }
}

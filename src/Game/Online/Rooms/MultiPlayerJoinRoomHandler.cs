/*
 * Ties the room screen together: the login, the list of rooms and the requests to the server.
 * OnSet starts the login and gives it the list's RequestRoomList to call. That request passes
 * through here to RoomPlayerHandler, whose Listed event brings the rooms back to
 * RoomListController. A join also covers the page with a shade and starts a timer; either the
 * answer or GiveUp takes the shade away.
 */
using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Online;

/// <summary>The rooms that players have opened, and the ways to open one or to enter one by its number.</summary>
public sealed class MultiPlayerJoinRoomHandler : SSController
{
    /// <summary>
    /// Seconds to wait for the answer to a join.
    /// </summary>
    private const float TimeToJoin = 10;

    private RoomListController roomlist = null!;
    private RoomPlayerHandler waitingRoomHandler = null!;
    private BattleModeLogin modeLogin = null!;
    private Node loading = null!;
    private Routine? joining;
    /// <summary>
    /// Set by the first accepted step back, so the screen is not left twice; OnSet clears it.
    /// </summary>
    private bool isBackClicked;

    public override void OnSet(object? data)
    {
        SmoothSwichScene.Show(false, 0.2f);
        isBackClicked = false;
        AnalyticsHelper.Instance.LogOnline("MP Open Online", "");
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.room_list);
        roomlist.WaittingForLogin();
        // The list is not requested directly here because nothing can be asked before the login.
        modeLogin.ConnectBattleMode(MutiplayerMode.CustomMatch, roomlist.RequestRoomList);
    }

    public void OnRequestRoomList()
    {
        LogV2.Log("OnRequestRoomList");
        waitingRoomHandler.RequestRoomList();
    }

    public void OnCreateRoom(string room_name, string password)
    {
        LogV2.Log("OnCreateRoom");
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.create_room_cm);
        waitingRoomHandler.CreateGameRoom(room_name, password);
    }

    public void OnJoinCustomRoom(string unique_id, string password)
    {
        // JoinGameRoom drops a request while another runs and does not call back. Without this
        // check the shade would come up and the timer start anew for a join that was not sent.
        if (waitingRoomHandler.userAction) return;
        loading.IsOn = true;
        // A timer left from an earlier attempt would otherwise end this one too soon.
        joining?.Stop();
        joining = Run(GiveUp());
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.join_room_cm);
        // The callback runs on a yes and on a no, before the room or the error is shown, so
        // neither appears under the shade and GiveUp does not follow.
        waitingRoomHandler.JoinGameRoom(unique_id, password, () =>
        {
            joining?.Stop();
            loading.IsOn = false;
        });
    }

    public void GoExitBtnTap()
    {
        AnalyticsHelper.Instance.LogOnline("MP Player Leave Room", "");
        BattleModeLogin.SwitchSceneWithAB_MoveOnlineTo_MM();
        OnlineAnalyticHelper.LogEventOnlineWithResult(OnlineAnalyticHelper.ONLINEMODE_CM_SEARCHINGPLAYER, OnlineAnalyticHelper.STATE_EVENT.exit);
    }

    public override void OnKeyBack()
    {
        // A missing scene manager counts as busy. Nothing is remembered in these cases, so a later
        // press still works.
        if (isBackClicked || SSSceneManager.Instance is not { M_IsBusy: false } || SceneManager.Instance.GetIsLoadingShield()) return;
        isBackClicked = true;
        GoExitBtnTap();
    }

    /// <summary>The server does not answer: the list is shown anew, and the player may try again.</summary>
    private IEnumerator GiveUp()
    {
        yield return Wait.Seconds(TimeToJoin);
        // Clears userAction first: an answer that arrives while it is false is dropped, and a new
        // attempt is let through.
        waitingRoomHandler.GiveUp();
        loading.IsOn = false;
        RoomPlayerHandler.OnConnectionError("438", ResponseType.Unknow);
        OnlineAnalyticHelper.LogEventOnlineWithResult(OnlineAnalyticHelper.ONLINEMODE_CM_JOINROOM, OnlineAnalyticHelper.STATE_EVENT.fail);
        roomlist.RequestRoomList();
    }

    [SceneTemplate(nameof(Scenes.RoomPlayer))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<MultiPlayerJoinRoomHandler>(scene, static it => it.IsCache = false);
        var screen = root.Get<MultiPlayerJoinRoomHandler>()!;
        // The page's own way back uses OnKeyBack too, and so obeys the same checks as the key.
        var page = Page.Build(root, "Battle.Rooms", screen.OnKeyBack, "aurora");
        screen.waitingRoomHandler = root.Add<RoomPlayerHandler>();
        screen.modeLogin = new Node("Login", root).Add<BattleModeLogin>();
        screen.roomlist = RoomListController.Build(page, screen);
        // Joined up here because both ends must exist first; without it the answers would not
        // reach the list.
        screen.waitingRoomHandler.Listed += screen.roomlist.EventRoomList;
        var shade = page.Box.AddBox("Joining").Fill();
        // Made a target for presses so that the rooms beneath are not tapped during a join.
        shade.AddPlain(Palette.Night.WithAlpha(0.6f)).IsTarget = true;
        shade.AddPart<Spinner>().At(Anchor.Middle, 0, 0);
        screen.loading = shade.Node;
        screen.loading.IsOn = false;
    }
}

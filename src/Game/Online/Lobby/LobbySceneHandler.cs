using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Frame;
using Stage.Routines;
using Stage.Ui;

namespace Game.Online;

/// <summary>Brings the players of a room together, and then into the match.</summary>
/// <remarks>A quick match is in LobbySceneHandler.QuickMatch.cs, a room of the players' own in LobbySceneHandler.CustomRoom.cs, and what the server tells in LobbySceneHandler.Pushes.cs.</remarks>
public sealed partial class LobbySceneHandler : ClientHandler
{
    /// <summary>A little less than a second: no frame comes right on time.</summary>
    private const double Tick = 0.985;

    private const float TimeToStart = 5;

    private int countSecond;
    private double lastUpdate;
    private bool _isPlay, canMoveGamePlay;
    private Routine? guard;

    public ROOM_TYPE type { get; private set; }

    /// <summary>The match begins: nobody starts it a second time, or leaves, for some seconds.</summary>
    public bool IsPlay
    {
        get => _isPlay;
        private set
        {
            if (value && !_isPlay) guard = Run(Release());
            _isPlay = value;

            IEnumerator Release()
            {
                yield return Wait.Seconds(TimeToStart);
                _isPlay = false;
            }
        }
    }

    private static AnalyticsHelper Reports => AnalyticsHelper.Instance;

    public void SetupUI(ROOM_TYPE kind)
    {
        type = kind;
        ResetUIData();
        if (type == ROOM_TYPE.RANK)
        {
            Reports.LogOnline("MP Open Online", "");
            ShowRankLobby();
            StartJoinQuickMatch();
        }
        else if (Room is not { } room)
        {
            OnConnectionError(Localization.Get("870") + "\n" + Localization.Get("Battle.Room.Gone"), "Room null setup");
        }
        else
        {
            ShowNormalLobby();
            // The host has started while this screen was on its way.
            if (room.RoomStatus() == ROOM_STATUS.WAIT_SYNC) OnRoomMove2GamePlay(room);
        }
    }

    /// <summary>Closes what lies over the room: a player's menu, or the chat.</summary>
    /// <returns>False when there was nothing.</returns>
    public bool CloseOpened()
    {
        if (menu.Node.IsOn) menu.ButtonCallBack();
        else if (chatCharacter.onShowChatBox) chatCharacter.HideChatHistory();
        else return false;
        return true;
    }

    public void OnBackKeyAndroid()
    {
        if (type == ROOM_TYPE.NORMAL) GoBackToRoomList();
        else GoBackToMainMenu();
    }

    public void GoBackToRoomList()
    {
        if (IsPlay) return;
        Reports.LogOnline("MP Player Leave Room", "");
        if (Room == null)
        {
            SceneManager.Instance.OpenScene(Scenes.RoomPlayer);
            return;
        }
        LeaveRoom(static code =>
        {
            if (code == ResponseType.Ok) SceneManager.Instance.OpenScene(Scenes.RoomPlayer);
            else BattleMessage.ShowError(Localization.Get("868"), BattleMessage.ToMainMenu);
        });
    }

    public void GoBackToMainMenu()
    {
        if (IsPlay) return;
        Reports.LogOnline("MP Player Leave Room", "");
        BattleMessage.ToMainMenu();
    }

    /// <summary>Opens the match with the room's song.</summary>
    public void GoToGameplayScene()
    {
        if (!IsConnected())
        {
            OnConnectionError(Localization.Get("871"), "lost connection GoToGameplayScene");
            return;
        }
        if (Room is not { } room)
        {
            OnConnectionError(Localization.Get("Battle.Room.NoGame"), "Room null GoToGameplayScene1");
            return;
        }
        var hub = GlobalService.Instance;
        hub.detailedSongLocation = hub.GetDetailSongLoc(type == ROOM_TYPE.NORMAL ? songItem.CheckPosSong() : -1, "");
        hub.SetPlayMode(GAME_PLAY_MODE.ONLINE);
        var song = BattleSongs.ToPlay(room.songData);
        hub.SetSongToPlay(song, string.IsNullOrWhiteSpace(song.ActionPhase) ? "DEFAULT" : song.ActionPhase, GAME_PLAY_MODE.ONLINE, "", "");
        // A tap on what is left behind would open something over the match.
        page.Box.With<Group>(static room => room.Interactable = false);
        SceneManager.Instance.OpenScene(Scenes.GamePlayOnline);
        Reports.LogOnline("MP MoveTo Gameplay", "");
        OnlineAnalyticHelper.SetTimer();
        Reports.LogTimeBeginToMovetoGP();
    }

    protected override void Update()
    {
        if (Time.RealNow - lastUpdate < Tick) return;
        lastUpdate = Time.RealNow;
        countSecond++;
        ShowUIWithRomMaster();
    }

    private void ShowUIWithRomMaster()
    {
        if (type == ROOM_TYPE.RANK) ShowClock();
        else if (Room != null) ShowStart();
    }

    private void ResetUIData()
    {
        guard?.Stop();
        (countSecond, lastUpdate, _isPlay, auto_play, isStarting, canMoveGamePlay) = (0, Time.RealNow, false, false, false, true);
        chatCharacter.Node.IsOn = type == ROOM_TYPE.NORMAL && AbtestController.Instance.GetOptionAb(ABName.AB_CUSTOM_MATCH_CHAT) >= 0;
        chatButton.Node.IsOn = chatCharacter.Node.IsOn;
        customBaner.Node.IsOn = type == ROOM_TYPE.NORMAL;
        normalBaner.Node.IsOn = type == ROOM_TYPE.RANK;
        found.Node.IsOn = playOnlineBtn.Node.IsOn = false;
        title.Show(type == ROOM_TYPE.NORMAL ? "Battle.Room" : "Battle.Quick");
        PlaceSeats(type == ROOM_TYPE.NORMAL);
    }

    private void UpdatePlayerLobbyStatus()
    {
        if (Room is not { } room)
        {
            OnConnectionError(Localization.Get("Battle.Room.Lost"), "Room null updating");
            return;
        }
        for (var i = 0; i < listItemView.Length; i++) listItemView[i].RefeshUI(Sid, room.list_player_view?.ElementAtOrDefault(i), type == ROOM_TYPE.NORMAL, i);
        menu.Follow();
        playOnlineBtn.Node.IsOn = type == ROOM_TYPE.NORMAL && IsOwner();
        hostStarts.Node.IsOn = !IsOwner();
        PlayerDataService.Instance.RecentRoomNum = room.unique_id ?? "";
    }

    /// <summary>Something is not as it should be: the way out is the main menu.</summary>
    /// <param name="reason">For the reports.</param>
    private void OnConnectionError(string message, string reason) => BattleMessage.ShowError(message, () =>
    {
        OnlineAnalyticHelper.LogUnknownError(reason);
        _isPlay = false;
        GoBackToMainMenu();
    });
}

/*
 * Answers what the room is told, for both kinds of lobby. The field type separates them: a quick
 * match shows its rivals before it opens, while a room of the players' own goes to the match at
 * once. Every handler that ends the stay clears canMoveGamePlay, which the delayed start of a
 * quick match checks before it opens the scene.
 */
namespace Game.Online;

// What the server tells the room.
public sealed partial class LobbySceneHandler
{
    protected override void OnRoomInfoStatus(RoomServerData room)
    {
        // The match was decided on: the rivals stay as they are shown.
        if (type == ROOM_TYPE.RANK && IsPlay) return;
        UpdatePlayerLobbyStatus();
        if (type != ROOM_TYPE.NORMAL) return;
        songItem.CheckCurrentSong();
        ShowStart();
        // The check of the song runs a little later and, for guests, does nothing.
        Run(CheckSongSoon());
    }

    protected override void OnRoomChangedMode(RoomServerData room)
    {
        if (type == ROOM_TYPE.NORMAL) ShowAutoMode();
    }

    protected override void OnRoomMove2GamePlay(RoomServerData room)
    {
        Reports.LogTimeBeginBattle();
        if (type == ROOM_TYPE.RANK)
        {
            MoveToQuickMatch();
            return;
        }
        // Blocks leaving and a second start while the scene changes.
        IsPlay = true;
        Reports.LogOnline("MP start " + room.list_player_view?.Count, "");
        GoToGameplayScene();
    }

    protected override void OnRoomChat(string sid, string content)
    {
        // Dropped are empty texts, senders without a seat and muted players.
        if (content.Length == 0 || Array.Find(listItemView, seat => seat.M_idPlayer() == sid) is not { itemPlayer: { } player } seat || player.IsMuted()) return;
        seat.ShowChat(content);
        chatCharacter.AddChatItemToBox(Sid, player, content);
    }

    protected override void OnPlayerWasKicked(ReasonKickOut reason)
    {
        if (reason == ReasonKickOut.RoomClosed) OnlineAnalyticHelper.LogUnknownError("Room closed msg, lobby scene");
        // The field is written directly because both ways back return early while IsPlay is true,
        // and the player could not get out after the message.
        canMoveGamePlay = _isPlay = false;
        BattleMessage.ShowError(Localization.Get(reason switch
        {
            ReasonKickOut.OwnerKicked => "869",
            ReasonKickOut.TimeOutReady => "871",
            ReasonKickOut.TimeOutSyncScore => "872",
            _ => "870",
        }), OnBackKeyAndroid);
    }

    protected override void OnRoomResetSong()
    {
        // Without a room the assignment is skipped, and only the item is drawn again.
        Room?.songData = null;
        songItem.CheckCurrentSong();
    }

    protected override void OnReported() => chatCharacter.HideChatHistory();

    protected override void OnServerMaintain()
    {
        // A quick match may still be showing its rivals; this keeps it from opening the game
        // afterwards.
        canMoveGamePlay = false;
        LeaveClosed();
    }

    protected override void OnDisconnected()
    {
        canMoveGamePlay = false;
        LeaveLost();
    }
}

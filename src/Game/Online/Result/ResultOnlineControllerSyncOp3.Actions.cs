using Game.App;
using Game.Config;
using Game.Kit;
using Game.Playlists;
using Game.Profile;
using Game.Social;
using Game.Ui.Songs;
using Stage.Device;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;
using System.Collections;

namespace Game.Online;

// Where the result leads: again, to another song, home. Each way out first writes the match down.
public sealed partial class ResultOnlineControllerSyncOp3
{
    private const float ToRoomsSeconds = 0.5f, ToSongSeconds = 0.1f;

    private bool cacheFavorite, isLeaving;

    public void CloseResult()
    {
        LogV2.Log("[ResultOnline][CloseResult] call leave room");
        OnlineAnalyticHelper.LogEventOnlineWithType(OnlineAnalyticHelper.ONLINEMODE_EXIT, !Standing.IsRanked);
        OnProgressRecordWinLose(() => Leave(() =>
        {
            if (Standing.IsRanked) SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.ONLINE);
            else DelayReconnectSocket(MutiplayerMode.CustomMatch);
        }));
    }

    public void OnReplay()
    {
        isRankReplayClicked = Standing.IsRanked;
        if (!Standing.IsRanked && !isFinishRoom)
        {
            MessageOnline.Show("439");
            return;
        }
        OnlineAnalyticHelper.LogEventOnlineWithType(OnlineAnalyticHelper.ONLINEMODE_REPLAY, !Standing.IsRanked);
        OnProgressRecordWinLose(() =>
        {
            if (Standing.IsRanked) Leave(static () => SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.RANK));
            else if (!IsConnected()) Leave(static () => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3));
            else BackToRoom();
        });
    }

    /// <summary>The same song, for the player alone.</summary>
    public void PlaySongWithNormal()
    {
        if (Song is { } song) PlayAlone(song);
    }

    /// <summary>Waits for the old connection to end, then opens the rooms, or looks for the next rivals.</summary>
    public void DelayReconnectSocket(MutiplayerMode mode) => Async.Call(() =>
    {
        if (mode == MutiplayerMode.CustomMatch) SceneManager.Instance.OpenScene(Scenes.RoomPlayer);
        else SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.RANK);
    }, ToRoomsSeconds);

    public void ShareScreenShot()
    {
        if (!Reachability.IsOnline)
        {
            BattleMessage.Show("405");
            return;
        }
        var shown = listItem.Where(static row => row is { Node.IsOn: true, m_player: not null }).ToList();
        if (shown.Count == 0)
        {
            BattleMessage.Show("404");
            return;
        }
        var data = new ShareDataRepones { typeScene = nameof(TYPESCENESHARE.multiplayerResult), songName = Song?.songName, myRank = Standing.OwnPlace + 1, indexMe = Standing.OwnPlace + 1 };
        foreach (var row in shown)
        {
            var player = row.m_player!;
            data.rawDataUser.Add(new RawDataUserShare
            {
                rank = row.index, score = player.score, level = player.level, totalCrown = player.crown, me = row.isMe,
                name = !row.isMe ? SocialPost.ParseNameUserToShare(player.ShownName()) : FacebookManager.Instance.IsLogin() ? player.ShownName() : "ME",
                fbId = row.isMe && !player.IsGuest() ? player.user_id : null,
            });
        }
        SocialPost.Instance.ShareScreenshot(data.Fill());
    }

    /// <summary>Buys the song that was played, where it is for sale.</summary>
    public void BuySong()
    {
        // Battles have a list of their own, in which nothing has a price.
        if (Song is not { } played || ConfigManager.Instance.configSongData?.GetSongDataItemById(played.id) is not { } song) return;
        if (!SongSale.Buy(song, SongSale.PriceOf(song), "OnlineResult")) return;
        OnlineAnalyticHelper.LogEventOnlineBuySong(Standing.IsRanked ? OnlineAnalyticHelper.ONLINEMODE_QM_BUYSONG : OnlineAnalyticHelper.ONLINEMODE_CM_BUYSONG, song.IdToString);
        ResetStatusSong();
    }

    public void ToggleFavorite()
    {
        cacheFavorite = !cacheFavorite;
        favoriteObj.ShowIcon(cacheFavorite ? "heart-full" : "heart");
    }

    public void OnAddToPlaylistClick()
    {
        if (Song is not { troveID.Length: > 0 } song) return;
        AddToPlaylistViewController.Create(song.troveID, song.songName);
        PlaylistEventTracking.LogAddSongPlaylistClick(PlaylistEventTracking.Location.result_online, song.songName);
    }

    private void Leave(Action next)
    {
        if (isLeaving) return;
        isLeaving = true;
        CloseConnection();
        next();
    }

    private void PlayAlone(ConfigSongDataItem song) => OnProgressRecordWinLose(() => Leave(() =>
    {
        GlobalService.Instance.SetPlayMode(GAME_PLAY_MODE.NORMAL);
        Tween.Call(ToSongSeconds, () =>
        {
            SmoothSwichScene.MoveToGamePlay();
            GlobalService.Instance.SetSongToPlay(song, "DEFAULT", GAME_PLAY_MODE.NORMAL, "", "");
        }).RealTime();
    }));

    /// <summary>The room is still there: the host opens it again, and the others come back with the password they came with.</summary>
    private void BackToRoom()
    {
        if (isLeaving) return;
        isLeaving = true;
        if (Standing.IsHost)
        {
            FetchDataRoom(static code =>
            {
                LogV2.Log(code == ResponseType.Ok ? "Fetch room data ok" : "Fetch room data fail");
                SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.NORMAL);
            });
            return;
        }
        JoinRoom(Standing.RoomId, PlayerDataService.Instance.CurrentRoomBattlePass, code =>
        {
            if (code != ResponseType.Ok) FailToJoin(code);
            else RoomPlayerHandler.EnterRoom(OnlineAnalyticHelper.ONLINEMODE_CM_JOINROOM);
        });
    }

    private void FailToJoin(ResponseType code)
    {
        CheckInternet(isOnline => OnlineAnalyticHelper.LogEventOnlineError(code, currentRequestType, "", isOnline));
        CloseConnection();
        BattleMessage.Show(RoomPlayerHandler.KeyOf(code), () => DelayReconnectSocket(MutiplayerMode.CustomMatch));
    }

    /// <summary>A host who has gone away keeps nobody waiting in the room.</summary>
    private IEnumerator DisconnectMasterIfThrow()
    {
        yield return Wait.Seconds(ConfigManager.Instance.configs?.throwTimeOnline ?? new GameConfigModel().throwTimeOnline);
        if (isLeaving) yield break;
        isLeaving = true;
        CloseConnection();
        BattleMessage.Show("190", () => DelayReconnectSocket(MutiplayerMode.CustomMatch));
    }

    private void ShowFavourite()
    {
        var hasPlaylists = ABTestManager.Instance.IsPlaylistEnabled;
        addPlaylistBtn.IsOn = hasPlaylists && Song is { troveID.Length: > 0 };
        favoriteBtn.IsOn = !hasPlaylists;
        btnShare.Box().PlaceMiddle(Anchor.TopRight, addPlaylistBtn.IsOn || favoriteBtn.IsOn ? -212 : -88, -88, 96, 96);
        cacheFavorite = Song is { } song && PlayerDataService.Instance.GetPlayerData().IsFavorite(song.GetCorrectSongId());
        favoriteObj.ShowIcon(cacheFavorite ? "heart-full" : "heart");
    }

    private void KeepFavourite()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        if (Song is { } song && profile.IsFavorite(song.GetCorrectSongId()) != cacheFavorite) profile.SetFavorite(song, cacheFavorite, "battle_result");
    }
}

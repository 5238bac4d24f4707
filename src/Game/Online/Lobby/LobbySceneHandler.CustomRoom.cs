/*
 * Runs a room of the players' own: the start button, the start by itself and the check of the
 * song. ShowStart is the centre: Update calls it about once a second, and so do changes of the
 * room or the mode. A click and the run-out time both end in Move2GamePlay, but the match opens
 * only when OnRoomMove2GamePlay is called. The count in countSecond is shared with the quick
 * match's clock and starts again whenever the mode is shown.
 */
using System.Collections;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Routines;

namespace Game.Online;

// The host chooses the song and starts the match, or the room does so by itself.
public sealed partial class LobbySceneHandler
{
    private const float TIME_TO_OFF_AUTO_MODE = 3, TIME_DELAY_CHECK_SONG = 0.5f, BeforeSongs = 0.25f;

    private bool auto_play, isStarting;

    /// <summary>
    /// Only an explicit false hides the mode; with no configs loaded it is offered.
    /// </summary>
    private static bool IsAutoOffered => ConfigManager.Instance.configs is not { onAutoModeOnline: false };

    /// <summary>Seconds until the room starts by itself; -1 without a room.</summary>
    public int GetWaitingNum() => Room is { } room ? Math.Max(0, room.time_to_start - countSecond) : -1;

    public void OnPlayBtnClicked()
    {
        if (IsPlay) return;
        Reports.LogOnline("MP Play Click", "");
        if (Room == null)
        {
            OnConnectionError(Localization.Get("Battle.Room.Broken"), "Room null click play");
            return;
        }
        // Set before the request, so a second click is dropped. It falls back by itself after
        // TimeToStart, which lets the host try again.
        IsPlay = true;
        Move2GamePlay();
    }

    public void SetAutoPlayGame()
    {
        if (!IsOwner())
        {
            BattleMessage.Show("506");
            return;
        }
        if (autoModeController.IsProgressing) return;
        autoModeController.LoadingWhenSwitchMode();
        // auto_play is not touched here: after an Ok, ShowAutoMode reads the mode from the room,
        // and a refusal leaves it as it was.
        ChangeAutoMode(!auto_play, code =>
        {
            if (code == ResponseType.Ok) ShowAutoMode();
        });
    }

    /// <summary>A song that somebody in the room can't play gives way to another one.</summary>
    public void CheckSongApplicable()
    {
        // Nothing happens when no song was told, when the configured songs don't know it, or when
        // it suits the players in the room.
        if (Room is not { songData: { } told } room || ConfigManager.Instance.configOnlineSong?.GetSongDataItemById(told.songId) is not { } song
            || song.IsSongApplicableForCustomMatch(room.list_player_view)) return;
        // The song is cleared before CheckCurrentSong, so that the item is drawn without it.
        room.songData = null;
        songItem.CheckCurrentSong();
        ResetRoomSong();
        SceneManager.Instance.Ask("323", "972", "Battle.Song.Choose", () => Async.Call(songItem.OpenSelectOnlineSongPopup, BeforeSongs), "549");
    }

    private IEnumerator CheckSongSoon()
    {
        yield return Wait.Seconds(TIME_DELAY_CHECK_SONG);
        // Ownership is asked after the wait, because it may have changed by then, and only the
        // host's program may reset the song.
        if (IsOwner()) CheckSongApplicable();
    }

    private void ShowNormalLobby()
    {
        // There is much to read here.
        page.Calm();
        title.Show(Words.Of("Battle.Room.Number", Room!.unique_id ?? ""));
        autoModeController.Node.IsOn = IsAutoOffered;
        ShowAutoMode();
        UpdatePlayerLobbyStatus();
        songItem.CheckCurrentSong();
        ShowStart();
    }

    private void ShowAutoMode()
    {
        auto_play = Room is { auto_mode: true };
        autoModeController.InitMode(auto_play);
        countSecond = 0;
        ShowStart();
    }

    /// <summary>Alone there is nobody to play against; only the host starts.</summary>
    private void ShowStart()
    {
        var isEnough = Room?.list_player_view is { Count: >= 2 };
        playOnlineBtn.Show("31", isEnough ? ButtonLook.Primary : ButtonLook.Quiet, "play");
        // Two players are needed and only the host may press; a guest's button stays disabled.
        playOnlineBtn.Button.Interactable = isEnough && IsOwner();
        autoModeController.Say(!auto_play ? "Battle.Auto.Help" : isEnough ? Words.Of("Battle.Auto.In", GetWaitingNum()) : "Battle.Auto.Alone");
        // With time_to_start at 10, a count of 7 leaves 3 seconds, so StartByItself runs and its
        // own wait covers the rest. isStarting keeps the next ticks from running it again. With
        // fewer than two players the count is held at 0.
        if (!isEnough) countSecond = 0;
        else if (auto_play && GetWaitingNum() <= TIME_TO_OFF_AUTO_MODE && !isStarting && !IsPlay) Run(StartByItself());
    }

    private IEnumerator StartByItself()
    {
        isStarting = true;
        yield return Wait.Seconds(TIME_TO_OFF_AUTO_MODE);
        isStarting = false;
        // Asked again after the wait: in those seconds the mode may have been switched off, the
        // host may have changed or the button may have been pressed.
        if (auto_play && IsOwner() && !IsPlay) Move2GamePlay();
    }
}

/*
 * Takes a player from the search to the match. StartJoinQuickMatch connects first and then joins,
 * as a rule with the searching screen on. Update moves the clock through ShowClock until
 * OnRoomMove2GamePlay calls MoveToQuickMatch, which shows the rivals for a moment and opens the
 * game. The clock shows countSecond, which ResetUIData puts back to 0.
 */
using System.Collections;
using Game.Config;
using Game.Profile;
using Stage.Routines;

namespace Game.Online;

// The server looks for rivals, and a clock tells how long.
public sealed partial class LobbySceneHandler
{
    /// <summary>How long the found rivals are shown.</summary>
    private const float FoundSeconds = 3.1f;

    public void StartJoinQuickMatch() => modeLogin.ConnectBattleMode(MutiplayerMode.QuickMatch, () =>
    {
        // Only an explicit false joins without redrawing the seats; missing configs count as on.
        if (ConfigManager.Instance.configs is { isEnableMakingOnline: false }) JoinQuickMatch();
        else ShowUILoadingMaking();
    });

    public void ShowUILoadingMaking()
    {
        Reports.LogNormalAnalytic("MP_quickmatch_Click");
        backMaking.Node.IsOn = true;
        // The player takes the first seat, and the others are emptied until rivals are known.
        for (var i = 0; i < listItemView.Length; i++) listItemView[i].RefeshUI(Sid, i == 0 ? PlayerDataService.Instance.CurrentBattleUser : null, false, i);
        JoinQuickMatch();
    }

    /// <summary>"01:05".</summary>
    internal static string ClockText(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    private void ShowRankLobby()
    {
        backMaking.Node.IsOn = true;
        lbCountDownTour.Text = ClockText(0);
        foreach (var seat in listItemView) seat.RefeshUI(Sid, null, false, 0);
    }

    private void ShowClock()
    {
        // Once the rivals are found the searching screen is off, and the clock is left alone.
        if (backMaking.Node.IsOn) lbCountDownTour.Text = ClockText(countSecond);
    }

    private void MoveToQuickMatch()
    {
        // Set first: it blocks leaving for 5 seconds, longer than the 3.1 the rivals are shown,
        // and makes OnRoomInfoStatus return early so that the seats stay as drawn here.
        IsPlay = true;
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.in_room_qm);
        OnlineAnalyticHelper.LogEventOnlineWithResult(OnlineAnalyticHelper.ONLINEMODE_QM_SEARCHINGPLAYER, OnlineAnalyticHelper.STATE_EVENT.successful);
        UpdatePlayerLobbyStatus();
        backMaking.Node.IsOn = false;
        found.Show(Room?.songData);
        AudioEffectManager.Instance.PlayGameStartSfx();
        Run(Go());

        IEnumerator Go()
        {
            yield return Wait.Seconds(FoundSeconds);
            // Being kicked, maintenance or a lost connection may have come during the wait, and
            // then the match must not open.
            if (!canMoveGamePlay) yield break;
            GoToGameplayScene();
            Reports.LogNormalAnalytic("MP_quickmatch_start");
        }
    }
}

/*
 * Carries a match from the player's loss or the server's last word to the result page. OnMeDie
 * prepares the result while others play on, and ShowResult switches between that page and watching
 * them. OnRoomFinish freezes Standing and then either celebrates through ShowWin or goes to the
 * result at once.
 */
using System.Collections;
using Game.Config;
using Game.Gameplay.Engine;
using Game.LiveOps;
using Game.Profile;
using Stage.Routines;

namespace Game.Online;

// The player loses and watches the others, or stays to the end; then the places are certain.
public sealed partial class OnlineHandleManager
{
    private const float WinSeconds = 3;

    /// <summary>Shows or hides the result; hidden, another player's game is seen.</summary>
    public void ShowResult(bool show)
    {
        if (show)
        {
            engine.inspectedPlayer = null;
            engine.StartFakeLoading(GamePlayCore.ChangeSeconds, false);
        }
        result.Node.IsOn = show;
        backBtn.IsOn = emoticonBtn.IsOn = !show;
        emoChoices.IsOn = false;
    }

    /// <summary>The song has come to its end: it goes on, faster, as long as there is somebody to beat.</summary>
    public void PlayOn()
    {
        if (isRoomFinish || Song is not { } song) return;
        // Each further round adds one more step of speed, and the start speed counts as at least
        // 0.1. With a start of 1 and an increase of 0.2, the first repeat runs at 1.2 and the
        // second at 1.4.
        engine.currentLoop++;
        engine.CurrentScale = Math.Max(song.gameSpeedBegin, 0.1f) + engine.currentLoop * song.gameSpeedIncrease;
        engine.StartGame();
    }

    protected override void OnRoomSyncBehavior(RoomServerData room)
    {
        Standing.Take(room, Sid);
        if (result.isSetup && result.Node.IsVisible) result.RefreshUI();
        else ingameCtrl.Refresh(Standing);
    }

    protected override void OnRoomFinish(RoomServerData room)
    {
        // The places are frozen by Finish just below, so a second notice from the server must not
        // reward or celebrate twice.
        if (isRoomFinish) return;
        Standing.Finish(room, Sid);
        MessageBus.Annouce(MessageBusType.StopAllEmotes);
        ingameCtrl.Refresh(Standing);
        // First place alone is not a win. With an empty list OwnPlace gives 0, but Own is null
        // then, so hasScored is false and nothing is rewarded.
        var (place, hasScored) = (Standing.OwnPlace, Standing.Own is { score: > 0 });
        var hasWon = hasScored && place == 0;
        if (hasWon) DailyQuestService.Instance.ReportDailyQuest([new ReportQuestModel(DAILYQUEST_PARAM.BATTLE_WIN, 1)], false);
        if (hasScored) RewardShard(place);
        if (hasWon)
        {
            // The lanes keep running during the celebration, and a miss there must not be reported
            // as a loss.
            GamePlayLoseLogic.OnGameLose -= ProgressWhenGameLose;
            Run(ShowWin());
        }
        else
        {
            engine.Stop();
            result.OnFinish(place);
        }
    }

    /// <summary>What a place of a quick match brings.</summary>
    private void RewardShard(int place)
    {
        if (!IsCustom && ABTestManager.Instance.ABTestNextEvolution.isUsingSongShard) result.Init(place);
    }

    private void OnMeDie(Message message)
    {
        MessageBus.Annouce(MessageBusType.StopAllEmotes);
        // A result that is already set up stays as it is, and the loss is logged only once.
        if (result.isSetup) return;
        ingameCtrl.Refresh(Standing);
        result.Setup();
        Reports.LogOnline("MP Player die", "");
        if (GlobalService.Instance.IsNewUser()) Reports.LogNormalAnalytic("FN Song End All", "From", "Online");
        if (IsCustom) Reports.LogNormalAnalytic("MP_Custom_finish");
        Reports.AddFirebaseSegmentTimeEnd();
        UnsubscribeMessage();
    }

    private IEnumerator ShowWin()
    {
        isWinning = true;
        AudioEffectManager.Instance.PlayOnlineWin();
        winEffect.IsOn = true;
        yield return Wait.Seconds(WinSeconds);
        engine.Stop();
        result.OnFinish(0);
        UnsubscribeMessage();
        isWinning = false;
    }
}

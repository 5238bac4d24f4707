/*
 * Reports the player's score and loss to the server without flooding it. Score changes only raise
 * a flag; Update sends the current score when enough time has been saved up, so several quick
 * changes become one report. A loss goes out after a short delay and is then announced to OnMeDie.
 */
using Game.Gameplay.Engine;
using Stage.Frame;
using Stage.Tweens;

namespace Game.Online;

// What the server hears of the player's game.
public sealed partial class OnlineHandleManager
{
    public const float MAX_TIME_SYNC_SCORE = 0.35f;

    private const float BeforeLossIsTold = 0.5f;

    /// <summary>Seconds saved up for reports: after a quiet stretch some may follow close upon each other.</summary>
    private float lastSync = MAX_TIME_SYNC_SCORE;

    private bool startSendingSync;

    private static int Score => Counter.GetQuantity(Counter.KeyScore);

    public void OnScoreChange(int score) => startSendingSync = true;

    public void SubscribeMessage()
    {
        // Unsubscribing first keeps a repeated call from hearing everything twice.
        UnsubscribeMessage();
        MessageBus.Instance.Subscribe(MessageBusType.OnMeDieOnline, OnMeDie);
        IncreaseScoreInGame.OnScoreChange += OnScoreChange;
        GamePlayLoseLogic.OnGameLose += ProgressWhenGameLose;
    }

    public void UnsubscribeMessage()
    {
        MessageBus.Instance.Unsubscribe(MessageBusType.OnMeDieOnline, OnMeDie);
        IncreaseScoreInGame.OnScoreChange -= OnScoreChange;
        GamePlayLoseLogic.OnGameLose -= ProgressWhenGameLose;
    }

    protected override void Update()
    {
        if (startSendingSync && lastSync >= MAX_TIME_SYNC_SCORE)
        {
            startSendingSync = false;
            // Takes off the price of one report instead of resetting to zero: 1.0 saved pays for
            // two reports, leaving 0.65 and then 0.3.
            lastSync -= MAX_TIME_SYNC_SCORE;
            SyncScore(Score);
        }
        else
        {
            lastSync += Time.Delta;
        }
    }

    private void ProgressWhenGameLose()
    {
        Reports.LogSongFail(Song, false, SongRun.Current.LossReason, "battle_mode");
        Tween.Call(BeforeLossIsTold, () =>
        {
            PlayerDie(Score);
            MessageBus.Annouce(MessageBusType.OnMeDieOnline);
        }, this).RealTime();
    }
}

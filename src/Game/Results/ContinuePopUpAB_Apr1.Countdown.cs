using Game.Config;
using Game.Profile;
using Stage.Nodes;
using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Results;

// How long the offer stands. A tap outside shortens it, more with every tap; at its end the run is over.
public partial class ContinuePopUpAB_Apr1
{
    private const float BeforeCountdown = 0.2f, SlowestTick = 1, FastestTick = 1.4f;

    private Tween? countdown;

    /// <summary>Seconds that taps outside have taken away.</summary>
    private float addTimeReduce;

    /// <summary>The part of the time that is left.</summary>
    private float cacheTimeCountdown;

    /// <summary>The part for which the ticking was tuned last.</summary>
    private float cachePitch = -1;

    public Image fillImg = null!;
    /// <summary>Runs ahead of the ring's end.</summary>
    public Node AB_flare = null!;
    public AudioSource auEffect = null!;

    /// <summary>The first song's free revive waits for the tap that it teaches.</summary>
    private static bool IsLesson => Remote?.TutorialFlow is { freeRevive: true } && !PlayerDataService.Instance.isTutorialDone;

    private static float Seconds => Remote?.countdownTimeContinue ?? 5;

    /// <summary>A tap beside the card, or the back key.</summary>
    public void BackgroundTap()
    {
        if (!IsListening || IsLesson || isWaitingForVideo) return;
        if (CanForceShowReward)
        {
            if (IsFree) ContinueGameFreeForVip();
            else ShowVideoReward();
            return;
        }
        addTimeReduce += Remote?.reduceTimeContinue ?? 1;
        var left = Seconds * cacheTimeCountdown - addTimeReduce;
        countdown?.Stop();
        if (left > 0)
        {
            ShowTime(left / Seconds);
            CountDownTime(left);
            auEffect.Play();
            return;
        }
        ShowTime(0);
        CheckFinishGame();
    }

    protected override void Update()
    {
        if (cachePitch == cacheTimeCountdown) return;
        cachePitch = cacheTimeCountdown;
        auEffect.Speed = float.Lerp(FastestTick, SlowestTick, Math.Clamp(cachePitch, 0, 1));
    }

    /// <summary>Whoever looks into another window finds the offer as it was.</summary>
    protected override void Noticed(AppNotice notice)
    {
        if (countdown is not { IsOver: false } running) return;
        if (notice is AppNotice.FocusLost or AppNotice.Paused)
        {
            running.Pause();
            auEffect.Pause();
        }
        else if (running.IsPaused)
        {
            running.Resume();
            auEffect.Unpause();
        }
    }

    private void BeginCountDown()
    {
        addTimeReduce = 0;
        ShowTime(1);
        if (IsLesson)
        {
            ShowTime(0);
            return;
        }
        auEffect.Play();
        CountDownTime(Seconds, BeforeCountdown);
    }

    private void CountDownTime(float seconds, float delay = 0)
    {
        countdown?.Stop();
        countdown = Tween.Number(cacheTimeCountdown, 0, seconds, ShowTime, this).Delay(delay).Ease(Ease.Linear).RealTime().OnDone(CheckFinishGame);
    }

    /// <summary>The offer waits: the player is about to pay, or looks for a way to.</summary>
    private void StopCountDown()
    {
        countdown?.Stop();
        countdown = null;
        auEffect.Stop();
        ShowEnd();
    }

    private void ShowTime(float part)
    {
        cacheTimeCountdown = part;
        fillImg.FillAmount = part;
        AB_flare.IsOn = part > 0 && IsCircle;
        AB_flare.LocalAngle = -360 * Math.Min(part, 1);
        progress?.reviveTile?.UpdateProgress(part);
    }

    private void CheckFinishGame()
    {
        auEffect.Stop();
        if (ABTestManager.IsIn(ABName.AB_CONTINUE_NO_THANKS)) ShowEnd();
        else Answer(false);
    }
}

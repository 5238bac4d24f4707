using System.Numerics;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Results;

/// <summary>Offers to go on with a lost run. The offer stays until the player takes it or ends the run.</summary>
public partial class ContinuePopUpAB_Apr1 : SSController
{
    /// <summary>Seconds in which a finger that still taps the song is no answer.</summary>
    private const double Deaf = 0.6;

    /// <summary>The way out comes after the way on, when no finger taps there any more.</summary>
    private const float EndComes = 1.2f;

    private const float AlmostThere = 0.8f;

    private Dialog dialog = null!;
    private Box end = null!;
    private ProgressLose? progress;
    private double shownAt;
    private Tween? countdown;

    public Node panel = null!;
    public Image fillImg = null!;
    public Label textScore = null!;

    /// <summary>The offer stands as a tile on the lanes; with the places of the tile and of the camera.</summary>
    public static event Action<Vector2, Vector2> OnShowPopup = static (_, _) => { };

    public static bool IsActiveABReviveTile => AbtestController.Instance.GetOptionAb(ABName.AB_CONTINUE_TILE) >= 0;

    public static void Show(Vector2 tilePosition, Vector2 cameraPosition) => OnShowPopup(tilePosition, cameraPosition);

    public override void OnSet(object? data)
    {
        if (data is not ProgressLose offer) return;
        progress = offer;
        shownAt = Time.RealNow;
        Counter.continue_count = offer.numContinue;
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.revive;
        AnalyticsHelper.Instance.LogEventSongReviveImpression(GlobalService.Instance.CurrentSongPlay, "normal");
        textScore.Text = Counter.score.ToString("N0");
        dialog.Say("", IsClose ? "Revive.Title" : "Revive.GoOn");
        panel.IsOn = offer.reviveTile == null;
        if (offer.reviveTile is { } tile) tile.OnClicked = ContinueGameFree;
        ShowEndLater();
        CountDown(ConfigManager.Instance.configsFrb?.countdownTimeContinue ?? 5);
    }

    /// <summary>Nearly at the next star. It would sound hollow after a few notes.</summary>
    private static bool IsClose => Counter.star < 3 && Counter.score > 0 && SceneTree.Find<StarCrownBar>() is { } bar && bar.PartOfNextStar(Counter.star) >= AlmostThere;

    public void ContinueGameFree() => Answer(true);

    public void FinishGame() => Answer(false);

    /// <summary>Only the buttons end a run.</summary>
    public override void OnKeyBack()
    {
    }

    protected override void Disabled()
    {
        base.Disabled();
        countdown?.Stop();
    }

    /// <summary>Closes the offer first, so that the run goes on or ends behind nothing.</summary>
    private void Answer(bool isContinue)
    {
        if (progress is not { } offer || Time.RealNow - shownAt < Deaf) return;
        progress = null;
        countdown?.Stop();
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.gameplay;
        SceneManager.Instance.CloseScene();
        offer.callback(isContinue);
    }

    private void ShowEndLater()
    {
        var group = end.Node.GetOrAdd<Group>();
        Tween.Stop(group);
        (group.Alpha, group.BlocksPresses) = (0, false);
        group.FadeTo(1, Motions.EnterSeconds).Delay(EndComes).RealTime().OnDone(() => group.BlocksPresses = true);
    }

    private void CountDown(float seconds)
    {
        countdown?.Stop();
        countdown = Tween.Number(1, 0, seconds, left =>
        {
            fillImg.FillAmount = left;
            progress?.reviveTile?.UpdateProgress(left);
        }, this).Delay(0.2f).Ease(Ease.Linear).RealTime()
            // The tile only revives; whoever let it pass may want to end the run.
            .OnDone(() => panel.IsOn = true);
    }
}

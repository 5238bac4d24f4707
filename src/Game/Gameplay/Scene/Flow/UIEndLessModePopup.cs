using System.Collections;
using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Stage.Motions;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Asks whether the song goes on without end, and gives up on its own after a while.</summary>
public class UIEndLessModePopup : Component
{
    private const int Seconds = 4;

    public Label countdownText = null!;
    public MotionPlayer? animationShow;
    public Node panelButton = null!;

    private Action? OnPlayEndLess, OnCancelEndLess, OnTimeOut;

    /// <summary>Switch the pop-up on first.</summary>
    public void Show(Action? onPlayEndLess, Action? onCancelEndLess, Action? onTimeOut)
    {
        (OnPlayEndLess, OnCancelEndLess, OnTimeOut) = (onPlayEndLess, onCancelEndLess, onTimeOut);
        StopRoutines();
        PlaceButtons();
        animationShow?.Trigger("Show");
        Run(CountDown());
    }

    public void OnPlay() => Answer(OnPlayEndLess);

    public void OnCancel() => Answer(OnCancelEndLess);

    public void StopCountDown() => StopRoutines();

    private void Answer(Action? outcome)
    {
        StopRoutines();
        outcome?.Invoke();
        Node.IsOn = false;
    }

    /// <summary>The buttons stand on the line, where the thumbs are.</summary>
    private void PlaceButtons()
    {
        if (GamePlayCore.GetInstance(false) is not { perfectLine: { } line, cam: { } cam }) return;
        var box = panelButton.Box();
        var above = panelButton.Parent!.Box();
        var y = above.FromScreen(cam.WorldToScreen(new Vector2(line.Position.X, line.Position.Y))).Y;
        box.Position = box.Position with { Y = y - above.Area.Center.Y };
    }

    private IEnumerator CountDown()
    {
        for (var left = Seconds; left >= 0; left--)
        {
            countdownText.Text = left.ToString();
            yield return Wait.Seconds(1);
        }
        if (ConfigManager.Instance.spinoffConfig is { backToResultScreenWhenTimeOutEndlessMode: false }) yield break;
        OnTimeOut?.Invoke();
        Node.IsOn = false;
    }
}

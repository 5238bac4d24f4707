using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Counts down in steps while a ring fills.</summary>
public class CountdownView : Component
{
    public Label lbCountdown = null!;
    public Image spriteCountdown = null!;

    private Tween? tween;

    /// <summary>Seconds left.</summary>
    public float currentCountdown { get; private set; }

    /// <param name="timePerStep">Seconds between two numbers.</param>
    /// <param name="OnComplete">Not called when it is stopped or started anew.</param>
    public void DoCountdown(float duration, float timePerStep, Action? OnComplete)
    {
        StopCountdown();
        Node.IsOn = true;
        Show(duration);
        spriteCountdown.FillAmount = 0;
        var steps = MathF.Ceiling(duration / timePerStep);
        var length = Math.Max(duration, steps * timePerStep);
        tween = Tween.Number(0, length, length, passed =>
        {
            spriteCountdown.FillAmount = Math.Min(1, passed / duration);
            var left = duration - timePerStep * MathF.Floor(passed / timePerStep + 0.0001f);
            if (left != currentCountdown) Show(left);
        }, this).Ease(Ease.Linear).OnDone(() => OnComplete?.Invoke());
    }

    public void StopCountdown() => tween?.Stop();

    private void Show(float left)
    {
        currentCountdown = left;
        lbCountdown.Text = left.ToString("0.##");
    }
}

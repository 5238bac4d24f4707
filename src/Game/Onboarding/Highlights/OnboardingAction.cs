using Game.Analytics;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Explains one button of the bar at the bottom of the menu.</summary>
public abstract class OnboardingAction
{
    /// <param name="rect">The button; a menu may lack it.</param>
    public abstract void Execute(Box? rect);

    private protected static void Explain(Box rect, string text, float delay, string eventName, Action? shown = null) => OnboardingManager.Instance.Append(new Highlight
    {
        rect = rect,
        text = text,
        delay = delay,
        dontNotifyHighlightCallback = true,
        onShow = () =>
        {
            AnalyticsHelper.Instance.LogWithAccumulatedCount(eventName);
            shown?.Invoke();
        },
    });

    private protected static bool IsSeen(Box? rect) => rect is { IsDestroyed: false, Node.IsVisible: true };
}

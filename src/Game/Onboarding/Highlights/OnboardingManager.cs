using System.Collections;
using Game.App;
using Game.Profile;
using Stage.Routines;

namespace Game.Onboarding;

/// <summary>
/// Explains one button after another: all else dims, and a few words say what it is for. A highlight waits until nothing
/// covers the screen. The queue is closed, and drops what it is asked for, until <see cref="CanShowOnboarding"/> opens it.
/// </summary>
public sealed partial class OnboardingManager : MonoSingleton<OnboardingManager>
{
    public const string PREF_ONBOARDING_HOME = "PREF_ONBOARDING_HOME";

    private readonly List<Step> tasks = [];
    private readonly HashSet<string> exceptionalPopupNames = ["RewardTutorialSong"];
    private Routine? queue;

    private sealed record Step(Action? Run, float Delay);

    public bool CanShowOnboarding { get; internal set; }

    private bool IsHeld =>
        panel.Node.IsOn || GlobalService.Instance.isInRewardScreen
        || SV_Root.IsInstanceValid() && (SV_Root.Instance.HaveScreen() || SV_Root.Instance.HavePopup() && !exceptionalPopupNames.Contains(SV_Root.Instance.CurrentPopup));

    public void Append(Highlight highlight)
    {
        if (!CanShowOnboarding) return;
        highlight.onAppend?.Invoke();
        tasks.Add(new Step(() => Run(Show(highlight)), highlight.delay));
    }

    public void Append(Action? action, float delay)
    {
        if (CanShowOnboarding) tasks.Add(new Step(action, delay));
    }

    public bool IsTaskRunning() => tasks.Count > 0;

    /// <summary>Forgets what waits. A highlight that is seen already stays until it is tapped away.</summary>
    public void ClearAll()
    {
        tasks.Clear();
        StopRoutines();
        blocker.Node.IsOn = false;
        queue = Run(WorkThrough());
    }

    protected override void Created() => Lay();

    protected override void Started() => queue ??= Run(WorkThrough());

    private IEnumerator WorkThrough()
    {
        while (true)
        {
            yield return Wait.Until(() => tasks.Count > 0 && CanShowOnboarding);
            blocker.Node.IsOn = true;
            yield return Wait.Seconds(tasks[0].Delay);
            blocker.Node.IsOn = false;
            while (IsHeld) yield return Wait.Seconds(Math.Max(tasks[0].Delay, 0.01f));
            try
            {
                tasks[0].Run?.Invoke();
            }
            catch (Exception e)
            {
                LogV2.LogException(e);
            }
            tasks.RemoveAt(0);
            yield return null;
        }
    }
}

using System.Collections;
using Stage.Frame;
using Stage.Routines;

namespace Game.Services;

// Waiting in real time, which runs on while the game stands still.
public static partial class GDKUtils
{
    public static IEnumerator DelayCallRoutine(float seconds, Action callback)
    {
        yield return Wait.RealSeconds(seconds);
        callback();
    }

    /// <summary>Waits until the check holds, at most that many seconds.</summary>
    public static IEnumerator Timeout(float timeoutInSecs, Func<bool> completeCheckFunc)
    {
        yield return Wait.Until(completeCheckFunc, timeoutInSecs);
    }

    /// <summary>Waits that many seconds; with <paramref name="focusOnly"/> those without the focus do not count.</summary>
    public static IEnumerator WaitRealtime(float duration, bool focusOnly)
    {
        if (focusOnly)
            yield return WaitForSecondsWithFocusHandling(duration);
        else
            yield return Wait.RealSeconds(duration);
    }

    public static IEnumerator WaitForSecondsWithFocusHandling(float duration)
    {
        for (double elapsed = 0, last = Time.RealNow; elapsed < duration; last = Time.RealNow)
        {
            yield return null;
            if (ZelGDK.HasFocus)
                elapsed += Time.RealNow - last;
        }
    }
}

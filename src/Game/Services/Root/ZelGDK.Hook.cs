using System.Collections;
using Stage.Frame;
using Stage.Routines;

namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>What must be settled before the kit counts as initialised. Each hook calls on once it is done.</summary>
    public static class Hook
    {
        private static readonly Queue<Action<Action>> hooks = new();

        public static bool started { get; private set; }

        public static bool completed { get; private set; }

        private static Action? onHookComplete;

        public static void Register(Action<Action> hook)
        {
            if (completed)
                GDKDebug.LogWarning("Add happen too late: Hook completed!");
            else
                hooks.Enqueue(hook);
        }

        public static void TriggerHooks(Action onComplete)
        {
            if (started || completed)
            {
                GDKDebug.LogWarning("Multiple calls TriggerHooks - should call once!");
                return;
            }
            onHookComplete = onComplete;
            started = true;
            Next();
        }

        /// <summary>Runs all hooks. One that never answers is left behind after a while.</summary>
        internal static IEnumerator Run()
        {
            if (hooks.Count == 0)
            {
                GDKDebug.Log("[Hook] No hook registered!");
                yield break;
            }
            var count = hooks.Count;
            var begun = Time.RealNow;
            TriggerHooks(() => { });
            if (!completed)
                yield return Wait.Until(() => completed, LongestHookWait);
            if (completed)
                GDKDebug.Log($"[Hook] {count} hooks complete after {Time.RealNow - begun} secs");
            else
                GDKDebug.LogError($"[Hook] No answer after {LongestHookWait} secs, starting without");
        }

        internal static void Reset()
        {
            hooks.Clear();
            started = completed = false;
            onHookComplete = null;
        }

        private static void Next()
        {
            while (hooks.TryDequeue(out var hook))
            {
                try
                {
                    hook(Next);
                    return;
                }
                catch (Exception e)
                {
                    GDKDebug.LogWarning("Exception while triggering hook: " + e);
                }
            }
            completed = true;
            GDKUtils.SafeInvoke(onHookComplete);
        }
    }
}

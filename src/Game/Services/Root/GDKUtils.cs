using System.Collections;
using Stage.Frame;

namespace Game.Services;

/// <summary>How the kit gets work onto the game's thread, runs steps over frames and calls others without failing with them.</summary>
public static partial class GDKUtils
{
    private static readonly Dictionary<string, double> LastFireInSessions = [];

    public static bool isOnMainThread => MainQueue.IsMainThread;

    /// <summary>Runs the action now on the game's thread, else there in the next frame.</summary>
    public static void DoOnMainThread(Action? action)
    {
        if (isOnMainThread)
            SafeInvoke(action);
        else
            DoOnceNextFrame(action);
    }

    public static void DoOnceNextFrame(Action? action) => MainQueue.Post(() => SafeInvoke(action));

    /// <summary>Runs the action in every frame from now on.</summary>
    public static void OnFrameUpdate(Action action) => ZelGDK.engineCallbacks.OnFrameUpdate.Add(action);

    public static void AddEngineCallbacks<T>(T observer) => ZelGDK.engineCallbacks.AddObserver(observer);

    public static void RemoveEngineCallbacks<T>(T observer) => ZelGDK.engineCallbacks.RemoveObserver(observer);

    public static GDKRoutine StartKitRoutine(IEnumerator routine)
    {
        var handle = new GDKRoutine(routine);
        DoOnMainThread(handle.StartRoutine);
        return handle;
    }

    public static void StopKitRoutine(GDKRoutine? routine)
    {
        if (routine != null)
            DoOnMainThread(routine.StopRoutine);
    }

    /// <summary>Calls the action after that many real seconds.</summary>
    public static void DelayCall(float seconds, Action action) => StartKitRoutine(DelayCallRoutine(seconds, action));

    /// <summary>Calls each of them; one that fails is logged and stops neither the others nor the caller.</summary>
    public static void SafeInvoke(Action? action)
    {
        foreach (var call in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                call();
            }
            catch (Exception e)
            {
                GDKDebug.LogError(e.ToString());
            }
        }
    }

    public static void SafeInvoke<T>(Action<T>? action, T value)
    {
        foreach (var call in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                call(value);
            }
            catch (Exception e)
            {
                GDKDebug.LogError(e.ToString());
            }
        }
    }

    public static void SafeInvoke<T1, T2>(Action<T1, T2>? action, T1 value1, T2 value2)
    {
        foreach (var call in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                call(value1, value2);
            }
            catch (Exception e)
            {
                GDKDebug.LogError(e.ToString());
            }
        }
    }

    /// <summary>Whole seconds since it was last asked for this name in this run; 0 the first time.</summary>
    public static int GetTimeDiffLastFire(string eventName)
    {
        var before = LastFireInSessions.TryGetValue(eventName, out var last) ? last : Time.RealNow;
        LastFireInSessions[eventName] = Time.RealNow;
        return (int)Math.Round(Time.RealNow - before);
    }

    public static void ThrowIf(bool condition, string message)
    {
        if (condition)
            throw new GDKException(message);
    }

    internal static void Reset() => LastFireInSessions.Clear();
}

using Stage.Frame;
using Stage.Platform;

namespace Stage.Pointers;

/// <summary>Gives out what is typed and pressed on the keyboard, the one asked last first.</summary>
public static class Keyboard
{
    private static readonly List<Func<KeyEvent, bool>> listeners = [];
    private static readonly HashSet<Key> down = [];

    /// <summary>Set while text is typed: the system then shows its own keys where there are none.</summary>
    public static bool WantsText { get; set; }

    /// <summary>Adds someone who hears every key before those added earlier, and answers true to keep it for himself.</summary>
    public static void Add(Func<KeyEvent, bool> listener) => listeners.Add(listener);

    public static void Remove(Func<KeyEvent, bool> listener) => listeners.Remove(listener);

    public static void Take(in KeyEvent happened)
    {
        if (happened.Phase == KeyPhase.Down)
            down.Add(happened.Key);
        else if (happened.Phase == KeyPhase.Up)
            down.Remove(happened.Key);

        // Listeners may leave on a key, and take others with them.
        for (var i = listeners.Count - 1; i >= 0; i = Math.Min(i, listeners.Count) - 1)
        {
            var listener = listeners[i];
            try
            {
                if (listener(happened))
                    return;
            }
            catch (Exception exception)
            {
                Fault.Report(listener.Target, exception);
            }
        }
    }

    /// <summary>Lets go of all keys, since their releases go to another window now.</summary>
    public static void ReleaseAll(long stamp)
    {
        foreach (var key in down.ToArray())
            Take(new KeyEvent(KeyPhase.Up, key, '\0', KeyModifiers.None, "", stamp));
    }

    internal static void Reset()
    {
        listeners.Clear();
        down.Clear();
        WantsText = false;
    }
}

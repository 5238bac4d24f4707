namespace Stage.Storage;

/// <summary>
/// Small values by name that outlive the run. They live in memory; a background writer saves changes
/// at most once a second, and <see cref="Flush"/> does at once (at pause and at quit).
/// </summary>
public static class Preferences
{
    private static readonly PreferenceFile file = new(() => Path.Combine(AppFolders.Data, "preferences.json"));

    static Preferences() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Flush();

    public static bool Has(string key) => file.Has(key);

    /// <summary>The whole number kept under the name; a value of another kind counts as none.</summary>
    public static int GetInt(string key, int defaultValue = 0) => file.Get(key, defaultValue);

    public static float GetFloat(string key, float defaultValue = 0) => file.Get(key, defaultValue);

    public static string GetText(string key, string defaultValue = "") => file.Get(key, defaultValue);

    public static void SetInt(string key, int value) => file.Set(key, value);

    public static void SetFloat(string key, float value) => file.Set(key, value);

    public static void SetText(string key, string value) => file.Set(key, value);

    /// <summary>Adds one to a count, and returns it.</summary>
    public static int CountUp(string key)
    {
        var count = GetInt(key) + 1;
        SetInt(key, count);
        return count;
    }

    /// <summary>The text of that key. Where there is none, it is made now and stays.</summary>
    public static string GetOrMakeText(string key, Func<string> make)
    {
        var text = GetText(key);
        if (text.Length == 0)
            SetText(key, text = make());

        return text;
    }

    public static void Delete(string key) => file.Delete(key);

    public static void DeleteAll() => file.DeleteAll();

    /// <summary>Writes what has changed before returning.</summary>
    public static void Flush() => file.Flush();

    /// <summary>Writes what has changed at once, without waiting for it: for what must not be lost in the middle of the game.</summary>
    public static void FlushAside() => file.FlushAside();

    /// <summary>Forgets what is in memory and reads the file anew: for tests, after <see cref="AppFolders.Use"/>.</summary>
    public static void Reload() => file.Reload();
}

using Stage.Storage;

namespace Game.DevTools;

/// <summary>What testers switch on or off for the next start.</summary>
internal static class StoredSwitch
{
    public static bool IsOn(string key) => Preferences.GetInt(key) == 1;

    public static void Flip(string key)
    {
        Preferences.SetInt(key, IsOn(key) ? 0 : 1);
        Preferences.FlushAside();
    }
}

using Stage.Storage;

namespace Game.LiveOps;

/// <summary>Switches that developers leave for the next start: campaigns and reminders come from the lists of tests.</summary>
public static class LiveTests
{
    public const string PopUps = "PREF_TEST_IG_POPUP", Reminders = "PREF_TEST_LOCAL_NOTIFICATION";

    /// <summary>Holds the one reminder that takes the place of all others.</summary>
    public const string Reminder = "PREF_TEST_LOCAL_NOTI_CONFIG";

    public static bool UsesTestPopUps => Preferences.GetInt(PopUps) == 1;

    public static bool UsesTestReminders => Preferences.GetInt(Reminders) == 1;
}

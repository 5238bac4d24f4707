using Game.LiveOps;

namespace Game.DevTools;

/// <summary>A switch between what players get and what testers get, from the next start on.</summary>
public sealed record TestConfig(Action Switch)
{
    public static readonly TestConfig IngamePopup = new(static () => StoredSwitch.Flip(LiveTests.PopUps));
    public static readonly TestConfig LocalNotification = new(static () => StoredSwitch.Flip(LiveTests.Reminders));
    public static readonly TestConfig Party = new(static () => PartyDebug.TestPartyEnabled = (PartyDebug.TestPartyEnabled + 1) % 2);

    /// <summary>All that the test environment switches together.</summary>
    public static readonly TestConfig[] All = [IngamePopup, LocalNotification, Party];
}

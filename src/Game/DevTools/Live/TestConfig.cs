using Game.LiveOps;

namespace Game.DevTools;

/// <summary>A switch between what players get and what testers get, from the next start on.</summary>
public sealed record TestConfig(string Name, Action Switch)
{
    /// <summary>All that the test environment switches together.</summary>
    public static readonly TestConfig[] All =
    [
        new("In-game pop-ups", static () => StoredSwitch.Flip(LiveTests.PopUps)),
        new("Reminders", static () => StoredSwitch.Flip(LiveTests.Reminders)),
        new("Parties", static () => PartyDebug.TestPartyEnabled = (PartyDebug.TestPartyEnabled + 1) % 2),
    ];
}

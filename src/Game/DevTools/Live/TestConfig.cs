using Game.LiveOps;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>A switch between what players get and what testers get, from the next start on.</summary>
public sealed record TestConfig(string Name, Action Switch)
{
    /// <summary>All that the test environment switches together.</summary>
    public static readonly TestConfig[] All =
    [
        new("In-game pop-ups", static () => Flip(LiveTests.PopUps)),
        new("Reminders", static () => Flip(LiveTests.Reminders)),
        new("Parties", static () => PartyDebug.TestPartyEnabled = (PartyDebug.TestPartyEnabled + 1) % 2),
    ];

    private static void Flip(string key) => Preferences.SetInt(key, Preferences.GetInt(key) == 1 ? 0 : 1);
}

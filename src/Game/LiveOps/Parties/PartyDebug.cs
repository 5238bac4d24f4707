using System.Globalization;
using Game.Config;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>How developers try parties: with a clock of their own, other lists, and parties that they changed here.</summary>
public static class PartyDebug
{
    private const string PrefPartyCheat = "party_cheat_enable", PrefPartyCheatTime = "party_cheat_timespan", PrefPartyTestConfig = "party_test_config", LocalPartyPrefix = "party_fakedata_";

    /// <summary>Moves the clock, and prefers changed parties. Setting it puts the clock right.</summary>
    public static bool CheatEnabled
    {
        get => Preferences.GetInt(PrefPartyCheat) == 1;
        set
        {
            SetFakeTime("");
            Preferences.SetInt(PrefPartyCheat, value ? 1 : 0);
        }
    }

    /// <summary>Which list of parties counts from the next start on: 0 the players', 1 that of the stage, 2 that of tests.</summary>
    public static int TestPartyEnabled
    {
        get => Preferences.GetInt(PrefPartyTestConfig);
        set => Preferences.SetInt(PrefPartyTestConfig, value);
    }

    /// <summary>How far the parties' clock is ahead.</summary>
    public static TimeSpan Offset
    {
        get
        {
            if (!CheatEnabled || Preferences.GetText(PrefPartyCheatTime) is not { Length: > 0 } text) return TimeSpan.Zero;
            if (TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var offset)) return offset;
            LogV2.LogError("parse time error: " + text);
            SetFakeTime("");
            return TimeSpan.Zero;
        }
    }

    public static void SetFakeTime(string text) => Preferences.SetText(PrefPartyCheatTime, text);

    public static void SaveEditedParty(string id, string json) => Preferences.SetText(LocalPartyPrefix + id, json);

    internal static Party? GetLocalParty(string id) =>
        CheatEnabled && Preferences.GetText(LocalPartyPrefix + id) is { Length: > 0 } json ? Party.ParseFromJSON(json) : null;

    internal static List<string> Addresses(GameConfigFirebase remote) =>
        TestPartyEnabled switch { 1 => remote.PARTY_EVENT_Staging, 2 => remote.PARTY_EVENT_Test, _ => remote.PARTY_EVENT };
}

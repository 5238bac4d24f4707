/*
 * Wipes or presets stored preferences and sets switches for tests. Test groups mostly go through
 * Store, which writes a number and then calls FlushAside. The last two commands set their switch
 * first and then quit the game.
 */
using System.ComponentModel;
using Game.Analytics;
using Game.Config;
using Game.LiveOps;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

// Preferences, A/B tests and switches for tests.
public sealed partial class GMCommand
{
    public void DeletePref()
    {
        Preferences.DeleteAll();
        LogV2.Log("deletepref");
    }

    [Description("clearData")]
    public void Clear() => Preferences.DeleteAll();

    [Description("songlistAB")]
    public void Sl(int sl) => Store("CACHE_AB_TEST_SONGLIST", sl);

    [Description("shopoption")]
    public void AbNoti(int op) => Store("AB_TEST_NOTIFICATIONS_SONGLIST", op);

    [Description("abexp")]
    public void AbExp(int ab)
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("Ab_exp_Op" + ab);
        Store("CACHE_AB_TEST_EXPPLAY", ab);
    }

    [Description("shop")]
    public void Shop(int op) => ABTestManager.Instance.GMSetShop(op);

    /// <summary>
    /// The country is written in the callback of the wipe; set before the call, it could be wiped
    /// too. "VN" is kept as "vn", and "clear" forces none.
    /// </summary>
    [Description("country")]
    public void Country(string countryCode) => DataWipe.ClearAllData(() =>
    {
        if (countryCode != "clear") Preferences.SetText(GeoLocationManager.ForcedKey, countryCode.ToLowerInvariant());
    });

    /// <summary>
    /// The key is a prefix and the name of the setting; nameof makes it follow a renaming.
    /// </summary>
    public void InterRewardSongBattle(int value) => Store(PreferenceKeys.Override + nameof(GameConfigFirebase.ShowSongRewardInBattleResult), value);

    /// <summary>
    /// Only 1 turns it on; 0 and 2 both turn it off.
    /// </summary>
    public void SetTimeCheat(int value)
    {
        TimeManager.IsCheat_ForceUseSystemTime = value == 1;
        Loop.Quit();
    }

    public void SetPartyEnv(int i)
    {
        PartyDebug.TestPartyEnabled = i;
        Loop.Quit();
    }
}

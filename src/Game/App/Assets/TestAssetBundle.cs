using Game.Config;
using Stage.Storage;

namespace Game.App;

/// <summary>Lets testers take bundles, themes and songs from elsewhere.</summary>
public static class TestAssetBundle
{
    public const string PREF_TEST_ASSETBUNDLE_URL = "PREF_TEST_ASSETBUNDLE_URL", PREF_TEST_SONGLIST_URL = "PREF_TEST_SONGLIST_URL";

    private const string PREF_PRODUCTION_ASSETBUNDLE_URL = "PREF_PRODUCTION_ASSETBUNDLE_URL";

    /// <summary>The tester's server; empty for the usual one.</summary>
    public static string GetAppliedAssetBundleURL() => Preferences.GetText(PREF_TEST_ASSETBUNDLE_URL);

    public static string GetProductionAssetBundleURL() => Preferences.GetText(PREF_PRODUCTION_ASSETBUNDLE_URL);

    /// <summary>The theme of all songs; empty when each has its own.</summary>
    public static string GetOverrideTheme() => Preferences.GetText(ProfileKeys.ThemeOverride);

    /// <summary>Where a tester last loaded songs from.</summary>
    public static string GetTestSonglistUrl() => Preferences.GetText(PREF_TEST_SONGLIST_URL);

    /// <summary>Remembers the usual server, the first time only.</summary>
    public static void StoreProductionAssetBundleURL(string url)
    {
        if (!Preferences.Has(PREF_PRODUCTION_ASSETBUNDLE_URL))
            Preferences.SetText(PREF_PRODUCTION_ASSETBUNDLE_URL, url);
    }

    /// <summary>Keeps what a tester wants or, for a blank text, goes back to the usual.</summary>
    /// <returns>Whether something was wanted.</returns>
    public static bool Apply(string key, string text)
    {
        var isWanted = !string.IsNullOrWhiteSpace(text);
        if (isWanted) Preferences.SetText(key, text);
        else Preferences.Delete(key);
        Preferences.FlushAside();
        return isWanted;
    }
}

using Stage.Storage;

namespace Game.App;

/// <summary>Lets testers take bundles from another server.</summary>
public static class TestAssetBundle
{
    private const string PREF_TEST_ASSETBUNDLE_URL = "PREF_TEST_ASSETBUNDLE_URL";
    private const string PREF_PRODUCTION_ASSETBUNDLE_URL = "PREF_PRODUCTION_ASSETBUNDLE_URL";

    /// <summary>The tester's server; empty for the usual one.</summary>
    public static string GetAppliedAssetBundleURL() => Preferences.GetText(PREF_TEST_ASSETBUNDLE_URL);

    /// <summary>Remembers the usual server, the first time only.</summary>
    public static void StoreProductionAssetBundleURL(string url)
    {
        if (!Preferences.Has(PREF_PRODUCTION_ASSETBUNDLE_URL))
            Preferences.SetText(PREF_PRODUCTION_ASSETBUNDLE_URL, url);
    }
}

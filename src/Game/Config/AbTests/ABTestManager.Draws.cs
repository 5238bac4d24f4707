using Stage.Storage;

namespace Game.Config;

// Draws from the local tuning. Each is drawn once for a player, and again when its weights change and one of them is certain.
public partial class ABTestManager
{
    private const string OnboardingSongList = "CheckABtestOnBoardingSonglist";
    private const string HomeButtons = "ABtestmultibtnHome";
    private const string SongTable = "CheckABtestConfigSep1";

    private static GameConfigModel? Tuning => ConfigManager.Instance.configs;

    private static bool IsNewPlayer => Preferences.GetInt(ProfileKeys.NewUser, -1) < 1;

    /// <summary>Which video the splash screen ends with; drawn anew at every call.</summary>
    public int ABTestingOnboardingVideo() => DrawVideo(Tuning?.listPercenABTestVideoOnboarding ?? [], Random.Shared.NextSingle());

    /// <summary>No test leads to another screen than the one asked for.</summary>
    public T ABScene<T>(T scene) => scene;

    public int ABTestLife_July3() => 15;

    /// <summary>Draws an option; tells whether a certain one is new, so that it also reaches players who were drawn before.</summary>
    public int GetIndexRandom(IReadOnlyList<int> weights, string keyVersion, out bool continueABtest)
    {
        continueABtest = false;
        var signature = string.Concat(weights);
        for (var i = 0; i < weights.Count; i++)
        {
            if (weights[i] < WeightedDraw.Always) continue;
            continueABtest = Preferences.GetText(keyVersion) != signature;
            if (continueABtest) Preferences.SetText(keyVersion, signature);
            return i;
        }
        return WeightedDraw.Index(weights, Random.Shared);
    }

    public void CheckABtestOnBoardingSonglist()
    {
        var option = GetIndexRandom(Tuning?.listPercenABTestOnBoardingSonglist ?? [], OnboardingSongList, out var isNew);
        if ((isNew || IsNewPlayer) && option == 1) Preferences.SetInt("TUTORIAL_BUY_PREMIUM_SONG", 0);
    }

    public void ABtestmultibtnHome()
    {
        var option = GetIndexRandom(Tuning?.listPercenABTestBtnPlayHome ?? [], HomeButtons, out var isNew);
        if (isNew || IsNewPlayer) Preferences.SetInt("CACHE_AB_TEST_BTNPLAYHOME", option);
    }

    /// <summary>The player's theme option: from the tuning, kept, or drawn.</summary>
    public void ABThemes()
    {
        if (Tuning is { defaultThemes: not -1 } tuned)
        {
            currThemes = (ABSceneThemesAug2)tuned.defaultThemes;
            return;
        }
        if (Preferences.GetInt(PreferenceKeys.Themes, -1) is not (2 or 3))
        {
            Preferences.SetInt(PreferenceKeys.Themes, WeightedDraw.Index(Tuning?.abTestPercent_Aug2Themes ?? [], Random.Shared));
            if (Preferences.GetInt(PreferenceKeys.Themes) == 0) ABtestmultibtnHome();
        }
        currThemes = (ABSceneThemesAug2)Preferences.GetInt(PreferenceKeys.Themes);
    }

    /// <summary>Whether the player has the shop: from the tuning, kept, or drawn for a new player.</summary>
    public void ABShop_Sep_1()
    {
        var share = Tuning?.percentShop ?? -1;
        if (share is < 0 or > 100)
        {
            currShopOption = share < 0 ? 0 : 1;
            return;
        }
        if (!Preferences.Has(PreferenceKeys.Shop))
        {
            var hasShop = IsNewPlayer && Random.Shared.Next(100) < share;
            if (IsNewPlayer) Usage.Report(hasShop ? "ab_shop_with_shop" : "ab_shop_current");
            Preferences.SetInt(PreferenceKeys.Shop, hasShop ? 1 : 0);
        }
        currShopOption = Preferences.GetInt(PreferenceKeys.Shop);
    }

    /// <summary>Which song table the player has, drawn again when the tables' address changes.</summary>
    public void CheckABtestConfigSep1()
    {
        if (Tuning is not { listPercenABTestConfigSong2: { } weights } tuned) return;
        if (Preferences.GetText("CACHE_AB_TEST_CONFIG_LINKSep1") == tuned.ConfigSongData_Link) return;
        var option = GetIndexRandom(weights, SongTable, out var isNew);
        if (!isNew && !IsNewPlayer) return;
        Preferences.SetInt("CACHE_AB_TEST_CONFIG_SONGSep1", option);
        Preferences.SetText("CACHE_AB_TEST_CONFIG_LINKSep1", tuned.ConfigSongData_Link);
    }

    /// <summary>A weight of 100 wins at once; otherwise the first option that ends above the drawn share of the total.</summary>
    internal static int DrawVideo(List<float> weights, float share)
    {
        var forced = weights.FindIndex(static weight => weight >= 100);
        if (forced >= 0) return forced;

        var drawn = share * weights.Sum();
        var end = 0f;
        return Math.Max(0, weights.FindIndex(weight => (end += weight) > drawn));
    }
}

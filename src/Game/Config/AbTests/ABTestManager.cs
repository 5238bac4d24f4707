using Stage;
using Stage.Storage;

namespace Game.Config;

/// <summary>
/// Typed answers about the features that A/B tests switch, with a fixed answer for players outside the test.
/// Records are worked out once and kept, so an answer does not change during a run.
/// </summary>
public partial class ABTestManager
{
    private static ABTestManager? instance;

    private VDKConfig? vdk;
    private ABTestPlaylist? playlist;
    private ABTestWordHunt? wordHunt;
    private ABCosmeticShop? cosmeticShop;
    private int valueAbGamePLay = -1;

    public static ABTestManager Instance => instance ??= new ABTestManager();

    /// <summary>Forgets every answer, for a fresh run in the same process.</summary>
    public static void Reset() => instance = null;

    public ABSceneThemesAug2 currThemes = ABSceneThemesAug2.None;
    public int currShopOption = -1;

    /// <summary>Kid mode is offered.</summary>
    public bool IsABTestKidMode => IsIn(ABName.AB_KID_MODE);

    /// <summary>Kid mode is on.</summary>
    public bool IsInKidMode => IsABTestKidMode && Preferences.GetInt(PreferenceKeys.KidMode) > 0;

    public bool IsOnboardingEnabled => IsIn(ABName.AB_ONBOARDING);
    public bool ABPlaylistForYou2 => IsIn(ABName.AB_PLAYLIST_FOR_YOU2);
    public bool ABRecommendPlaylist => IsIn(ABName.AB_RECOMMENDATION_PLAYLIST_FEATURE);
    public bool IsABISAdsRewardSong4Enabled => IsIn(ABName.AB_INTERSTITIAL_ADS_REWARD_SONG4);
    public bool IsABPerfectLineOptimization => IsIn(ABName.AB_PERFECT_LINE_OPTIMIZATION2);
    public int ABPerfectLineOptimization3 => Option(ABName.AB_PERFECT_LINE_OPTIMIZATION3);
    public int ABATTConsentPopupOption => Option(ABName.AB_ATT_CONSENT_POPUP);
    public int AbTroveRecommend => Option(ABName.AB_TROVE_RECOMMEND);
    public string ABTutorialSongConfigUrl => Data(ABName.AB_NEW_TUTORIAL_SONG);
    public int ABTestNoISNumMeStart => int.TryParse(Data(ABName.AB_NO_AD_NUM_ME_START), out var number) ? number : 0;

    /// <summary>Playlists stay off, whatever their test says; developers may switch them on.</summary>
    public bool IsPlaylistEnabled => DeveloperFeatures;

    public ABPerfectLineOptimization abPerfectLineOptimization =>
        Record<ABPerfectLineOptimization>(ABName.AB_PERFECT_LINE_OPTIMIZATION2) ?? new ABPerfectLineOptimization();

    public ABTestPlaylist ABTestPlaylist => playlist ?? (playlist = Record<ABTestPlaylist>(ABName.AB_PLAYLIST3)) ?? ABTestPlaylist.Default;

    public ABTestWordHunt ABTestWordHunt => wordHunt ??= Record<ABTestWordHunt>(ABName.AB_WORD_HUNT2) ?? new ABTestWordHunt();

    public bool EnableCosmeticShop => CosmeticShop.enable;

    /// <summary>Being in the test opens the shop, whatever the option's own switch says.</summary>
    public ABCosmeticShop CosmeticShop
    {
        get
        {
            if (cosmeticShop != null) return cosmeticShop;
            cosmeticShop = Record<ABCosmeticShop>(ABName.AB_COSMETIC_SHOP) ?? new ABCosmeticShop();
            cosmeticShop.enable = IsIn(ABName.AB_COSMETIC_SHOP);
            return cosmeticShop;
        }
    }

    /// <summary>The other content backend, from the player's test, else from remote configuration.</summary>
    public VDKConfig ABTestVDK
    {
        get
        {
            if (vdk != null) return vdk;
            var remote = ConfigManager.Instance.configsFrb;
            vdk = Record<VDKConfig>(ABName.AB_VDK) ?? Record<VDKConfig>(ABName.AB_VDK2);
            if (vdk != null && remote != null) remote.VdkConfig = null;
            return vdk ??= remote?.VdkConfig ?? new VDKConfig();
        }
    }

    public int GetABGamePlaySmooth()
    {
        if (valueAbGamePLay < 0) valueAbGamePLay = Preferences.GetInt(PreferenceKeys.GamePlaySmooth);
        return valueAbGamePLay;
    }

    public bool CheckOffTutorial() => false;

    public int OptionABShop() => 0;

    public void GMSetShop(int option)
    {
        currShopOption = 1;
        Preferences.SetInt(PreferenceKeys.Shop, option);
        Preferences.Flush();
        Log.Info("ab_test", "shop changed. play song for change UI");
    }

    public void GMsetThemes(int option)
    {
        Preferences.SetInt(PreferenceKeys.Themes, option);
        Preferences.Flush();
        Log.Info("ab_test", "change themes. restart game");
    }

    private static int Option(ABName test) => AbtestController.Instance.GetOptionAb(test);

    private static string Data(ABName test) => AbtestController.Instance.GetDataOptionAb(test);

    public static bool IsIn(ABName test) => Option(test) >= 0;

    private static T? Record<T>(ABName test) where T : class =>
        IsIn(test) ? JsonMapper.ReadOr<T?>(Data(test), static () => null) : null;
}

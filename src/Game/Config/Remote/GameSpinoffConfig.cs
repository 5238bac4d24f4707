namespace Game.Config;

/// <summary>Settings of this edition of the game.</summary>
public class GameSpinoffConfig
{
    public int ISAdsInterval = 15;
    public bool me_start15_ads = true;
    public int[]? tutorialsongIds;
    public float limitTimePush = 0.15f;
    public AdsOpenShowConfig? adsOpenShowConfig;
    public bool backToResultScreenWhenTimeOutEndlessMode = true;
    public string[]? countryEnableBannerDay0;

    public AdsOpenShowConfig GetAdsOpenShowConfig() =>
        adsOpenShowConfig ??= new AdsOpenShowConfig { bIsEnableAdOpenApp = true, bIsShowOpenAdsAll = true };

    /// <summary>The list holds its country codes in lower case.</summary>
    public bool CheckCountryShowBannerDay0(string countryCode) =>
        countryEnableBannerDay0?.Contains(countryCode.ToLowerInvariant()) ?? false;
}

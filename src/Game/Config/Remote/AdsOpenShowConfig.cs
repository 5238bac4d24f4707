namespace Game.Config;

/// <summary>When an advertisement may show as the game opens.</summary>
public class AdsOpenShowConfig
{
    public bool bIsEnableAdOpenApp;
    public bool bIsShowOpenAdsWhenLaunch;
    public bool bIsShowAdsLaunchExclude1stOpen;
    public bool bIsShowOpenAdsAll;
    public bool bIsShowOpenAdsWithRule;
    public int numDayAdOpenShow;
    public int numMeStartAdOpenShow;
}

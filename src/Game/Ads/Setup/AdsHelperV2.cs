using Game.App;
using Game.Config;

namespace Game.Ads;

/// <summary>What the game shows of advertising: nothing but the videos that players choose. Screens may name places for more, and none comes.</summary>
public static class AdsHelperV2
{
    public static bool EnableBanner => false;

    public static bool EnableAppOpenAds => false;

    /// <summary>At the end of the start-up: asks for consent, if the remote configuration wants that.</summary>
    public static void FinishStart()
    {
        if (ConfigManager.Instance.configsFrb is { showCMPPopup: true } && !CMPWrapper.Instance.ConsentCheckPassed) IDFAHelper.CheckAndShowPopupGDPR(CMPWrapper.Instance.TryLoadConsentForm, "game_initializer");
    }

    /// <summary>Nothing is loaded while a song plays.</summary>
    public static bool CanRequestAds() => SceneManager.Instance.CurrentScene is not (Scenes.GamePlay or Scenes.GamePlayOnline);

    public static void ShowBanner(string from, string locationBanner, bool force)
    {
    }

    public static void HideBanner(bool force)
    {
    }

    public static bool CheckShowBanner(string currentLocation)
    {
        LogV2.Log(LogV2Type.ADS, "CheckShowBanner called : " + currentLocation);
        return EnableBanner;
    }
}

using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Ads;

/// <summary>Offers diamonds to players who run short of them.</summary>
public sealed class MyOfferWall : MonoSingleton<MyOfferWall>
{
    private const string Purchases = "COUNT_BUY_PREMIUMSONGS";

    /// <summary>Call it after a song was bought with diamonds: every third time a player with few of them is asked.</summary>
    public void CheckShowOfferWall()
    {
        var number = Preferences.GetInt(Purchases);
        if ((number - 1) % 3 == 0 && PlayerDataService.Instance.GetRuby() < (ConfigManager.Instance.configs?.rubyLessThanToshowOffser ?? 50)) Offer();
        Preferences.SetInt(Purchases, number + 1);
    }

    /// <summary>The player taps an offer of diamonds.</summary>
    public void ShowOfferwallButtonClicked(string nameEventFrom)
    {
        if (ConfigManager.Instance.configsFrb is { useOfferWall: true }) TellUnavailable();
        else AdHelper.Instance.ShowRewardedVideoAds(TypeReward.Ruby, nameEventFrom, GameConsts.PlacementId.DIAMOND_SONGLIST);
    }

    /// <summary>The player taps the large offer that comes once.</summary>
    public void ShowOfferwallButtonClickedOnceTime(string nameEventFrom) =>
        AdHelper.Instance.ShowRewardedVideoAds(TypeReward.RubyOnceTime, nameEventFrom, GameConsts.PlacementId.DIAMOND_SONGLIST);

    /// <summary>A video never begins unasked.</summary>
    private void Offer()
    {
        if (ConfigManager.Instance.configsFrb is { useOfferWall: true })
        {
            TellUnavailable();
            return;
        }
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopup, new MessageBoxDataModel
        {
            title = Localization.Get("Diamonds.Few"),
            message = Localization.Get("Diamonds.Few.Text"),
            messageYes = Localization.Get("Diamonds.Watch"),
            messageNo = Localization.Get("549"),
            OnYesButtonComplete = () => ShowOfferwallButtonClicked("Less than 50 Diamonds"),
        });
    }

    private static void TellUnavailable()
    {
        SceneManager.Instance.SetLoadingVisible(false);
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopup, new MessageBoxDataModel
        {
            message = Localization.Get("253") + ".",
            messageYes = Localization.Get("254"),
            OnYesButtonClicked = static () => { },
        });
    }
}

using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Ui.Menu;

namespace Game.Results;

/// <summary>Lets rewards and offers wait for the player's next visit to the menu, where one shows at a time.</summary>
public static class Offers
{
    public static void Start()
    {
        PopupSessionController.Visited -= Queue;
        PopupSessionController.Visited += Queue;
        SongRun.Ended += static run =>
        {
            if (run.BonusTiles > 0) GlobalService.Instance.boxEventInGame = run.BonusTiles;
        };
    }

    private static void Queue()
    {
        var (player, scenes) = (PlayerDataService.Instance, SceneManager.Instance);
        if (player.CanShowDailyRewardNormalPopUp()) scenes.RegisterPopupFlowShow(Scenes.DailyRewardPopUp, StackPopUpShowFlow.DailyRewardPopUp, true);
        if (GlobalService.Instance.IsNewUser()) return;
        // Once a day, and once in a run of the game.
        var today = GlobalService.Instance.GetTimeLocal().Date;
        if (player.GetDailyRewardAdsData() is not { } last || new DateTime(last.timeCache).Date != today)
            scenes.RegisterPopupFlowShow(Scenes.DoubleExpRewardPopUp, StackPopUpShowFlow.DailyAdsOffer, true, static () => PlayerDataService.Instance.UpdateStateDailyRewardAds(false));
        if (scenes.checkedShowGift || player.GetRuby() >= (ConfigManager.Instance.configsFrb?.startingPriceToContinue ?? 5)) return;
        scenes.RegisterPopupFlowShow(Scenes.GiftPopUp, StackPopUpShowFlow.SpecialGift, null, static () => SceneManager.Instance.checkedShowGift = true);
    }
}

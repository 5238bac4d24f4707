using Game.App;
using Game.Profile;
using Game.Ui.Menu;

namespace Game.Results;

/// <summary>Lets the rewards of the day wait for the player's next visit to the menu.</summary>
public static class DailyRewards
{
    public static void Start()
    {
        PopupSessionController.Visited -= Offer;
        PopupSessionController.Visited += Offer;
    }

    private static void Offer()
    {
        if (PlayerDataService.Instance.CanShowDailyRewardNormalPopUp())
            SceneManager.Instance.RegisterPopupFlowShow(Scenes.DailyRewardPopUp, StackPopUpShowFlow.DailyRewardPopUp, true);
    }
}

using Game.App;
using Game.Config;
using Game.Ui.Menu;

namespace Game.Onboarding;

/// <summary>Shows the first survey that is due, at home and with a result.</summary>
public static class SurveyController
{
    private static ConfigSurveyPayment? config;

    private static ConfigSurveyPayment Config => config ??= new ConfigSurveyPayment(ConfigManager.Instance.configsFrb?.surveyConditions);

    public static void Start()
    {
        config = null;
        PopupSessionController.Visited -= OnVisited;
        PopupSessionController.Visited += OnVisited;
    }

    /// <param name="onCloseSurvey">After the survey was closed unsent, or at once when none is due.</param>
    public static void CheckShowSurvey(Action? onCloseSurvey = null)
    {
        foreach (var (key, _) in Config.items)
        {
            if (!Config.CheckCondition(key)) continue;
            SceneManager.Instance.OpenPopup(Scenes.SurveyPaymentPopup, new SurveyPaymentPopup.NewSurveyData { type = key, OnCloseCb = onCloseSurvey });
            return;
        }
        onCloseSurvey?.Invoke();
    }

    public static ConfigSurveyItem? GetPopupDataByEnum(string key) => Config.GetPopupDataByEnum(key);

    public static void UpdateCondition(string key, bool forceMaxShow) => Config.UpdateCondition(key, forceMaxShow);

    /// <summary>A survey can wait until nothing else wants the player's attention, and is not for small children.</summary>
    private static void OnVisited()
    {
        if (!ABTestManager.Instance.IsInKidMode && !SV_Root.Instance.HavePopupOrScreen()) CheckShowSurvey();
    }
}

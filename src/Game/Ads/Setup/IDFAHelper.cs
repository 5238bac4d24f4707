using System.Text.RegularExpressions;
using Game.Analytics;
using Game.App;
using Stage.Storage;

namespace Game.Ads;

/// <summary>Platforms that let players forbid to be followed across apps ask them; here nobody has to, and everything goes on at once.</summary>
/// <remarks>The explanation before that question, <see cref="ShowIDFAPopup"/>, is for a build on such a platform.</remarks>
public static partial class IDFAHelper
{
    private const string IDFA_POPUP_SHOW_COUNT = "idfa_popup_show_count", IDFA_REWARD_SONG_COUNT = "idfa_reward_song_count";

    private static Action? requestCallback;
    private static string currentPlacement = "";

    public static bool HasRequested => true;

    public static bool AllowedIDFAPermission => true;

    /// <summary>How often the explanation was shown.</summary>
    public static int Shown => Preferences.GetInt(IDFA_POPUP_SHOW_COUNT);

    /// <summary>Before the form about privacy at the start.</summary>
    public static void CheckAndShowPopupGDPR(Action? callback, string placement) => callback?.Invoke();

    /// <summary>Before a song is played again.</summary>
    public static void CheckAndShowPopupToPlay(Action? callback, string placement) => callback?.Invoke();

    /// <summary>Before a video.</summary>
    public static void CheckAndShowPopupToViewRW(Action? callback, string placement) => callback?.Invoke();

    /// <summary>A song was unlocked with videos alone.</summary>
    public static void CountUnlockRWSong() => Preferences.CountUp(IDFA_REWARD_SONG_COUNT);

    /// <summary>Explains what the platform is about to ask. What waits for the answer runs once the player wants to go on.</summary>
    public static void ShowIDFAPopup(MessagePopupType popupType, string placement, Action? onSettled)
    {
        (currentPlacement, requestCallback) = (placement, onSettled);
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("pre_idfa_popup_show", "order_number", Preferences.CountUp(IDFA_POPUP_SHOW_COUNT), "placement", placement);
        SceneManager.Instance.OpenPopup(Scenes.ATTConsentPromptPopup, Explain(popupType));
    }

    /// <summary>The explanation in words; the pop-up has its own sizes for them.</summary>
    internal static MessagePopupData Explain(MessagePopupType popupType) => new()
    {
        title = Localization.Get("958"), content = Markup().Replace(Localization.Get("959"), ""), showClose = false, type = popupType,
        OnNo = static () => Answer("deny"), OnYes = static () => Answer("allow"), OnOK = static () => Answer("allow"),
    };

    private static void Answer(string button)
    {
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("pre_idfa_popup_click", "button", button, "placement", currentPlacement);
        MainThread.Do(requestCallback ?? (static () => { }));
        requestCallback = null;
    }

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Markup();
}

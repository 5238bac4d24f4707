using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Ui.Menu;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>Knows whether this version of the game has to or may be updated, and how often that was offered.</summary>
/// <remarks>An update that has to be made stands in the way of everything else; one that may be made is offered on a visit home.</remarks>
public static class RequireUpdatePopupHandler
{
    private const string Shown = "PREF_OPTIONAL_UPDATE_SHOW_COUNT", ShownToday = "PREF_OPTIONAL_UPDATE_SHOW_PER_DAY_COUNT",
        Today = "PREF_OPTIONAL_UPDATE_SHOW_PER_DAY_TIME", Known = "PREF_REQUIRE_UPDATE_CONFIG_CACHE";

    private static int showPerSessionCount;

    internal static RequireUpdateConfig Config => ConfigManager.Instance.configsFrb?.requireUpdateConfig ?? new RequireUpdateConfig();

    public static bool IsForceUpdate => GameConsts.VERSION.IsBelow(Config.forceVersion)
        || VersionText.Number(GameConsts.VERSION) > 0 && Config.forceSpecificVersions.Exists(static version => VersionText.Number(version) == VersionText.Number(GameConsts.VERSION));

    public static bool IsOptionalUpdate => GameConsts.VERSION.IsBelow(Config.optionalVersion) && showPerSessionCount < Config.showPerSession
        && Preferences.GetInt(Shown) < Config.maxShow && Preferences.GetInt(ShownToday) < Config.showPerDay;

    public static void Start()
    {
        showPerSessionCount = 0;
        var day = DateTime.UtcNow.ToString("yyyy-MM-dd");
        if (Preferences.GetText(Today) != day)
        {
            Preferences.SetInt(ShownToday, 0);
            Preferences.SetText(Today, day);
        }
        OnRemoteConfigFetched(null);
        MessageBus.Instance.Subscribe(MessageBusType.RemoteConfigFetched, OnRemoteConfigFetched);
        FirstScreen.Claim(static () =>
        {
            if (!IsForceUpdate) return false;
            Log("force_update_shown", Config.forceVersion);
            ShowRequireUpdatePopup(true);
            return true;
        });
        PopupSessionController.Visited -= OfferUpdate;
        PopupSessionController.Visited += OfferUpdate;
    }

    public static void StoreCheckedOptionalUpdateVersion()
    {
        Preferences.CountUp(Shown);
        Preferences.CountUp(ShownToday);
        showPerSessionCount++;
    }

    internal static void Log(string name, string? version) =>
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(name, new Dictionary<string, object?> { ["update_version"] = version ?? "", ["current_version"] = GameConsts.VERSION });

    private static void OfferUpdate()
    {
        if (!IsOptionalUpdate) return;
        Log("optional_update_shown", Config.optionalVersion);
        StoreCheckedOptionalUpdateVersion();
        ShowRequireUpdatePopup(false);
    }

    private static void ShowRequireUpdatePopup(bool isForce) => SV_Root.Instance.LoadPopup(nameof(RequireUpdatePopup), new RequireUpdatePopup.RequireUpdatePopupData
    {
        isForceUpdate = isForce,
        messageData = new MessagePopupData { title = Localization.Get("1264"), content = Localization.Get("1265") },
    });

    /// <summary>Another version is offered afresh.</summary>
    private static void OnRemoteConfigFetched(Message? message)
    {
        var now = JsonMapper.Write(Config);
        var before = Preferences.GetText(Known);
        if (now == before) return;
        if (before.Length > 0 && JsonMapper.ReadOr(before, static () => new RequireUpdateConfig()).optionalVersion != Config.optionalVersion) Preferences.SetInt(Shown, 0);
        Preferences.SetText(Known, now);
    }
}

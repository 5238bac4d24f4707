using Game.App;
using Game.Config;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>Shows the player what is new, once a run, when he is in the menu and nothing else wants him.</summary>
public static class IngamePopupSystem
{
    private const string Counts = "PREF_INGAME_POPUP";

    private static readonly List<IngamePopup> ingamePopups = [];

    /// <summary>The campaigns were shown in this run.</summary>
    public static bool HasShownThisSession { get; private set; }

    private static DateTimeOffset Now => GlobalService.Instance.Device.GetLocalNow();

    public static void Start()
    {
        ingamePopups.Clear();
        HasShownThisSession = false;
        var remote = ConfigManager.Instance.configsFrb;
        CSConfigDownloader.DownloadConfig(LiveTests.UsesTestPopUps ? remote?.INGAME_POPUP_Test : remote?.INGAME_POPUP, Add);
        PopupSessionController.Visited -= Show;
        PopupSessionController.Visited += Show;
    }

    public static void Show()
    {
        // Not on the first visit, which belongs to the player, and not over something that he opened or gets.
        if (HasShownThisSession || ANavigate.isNavigating || !PopupSessionController.IsFreeForNews) return;
        var due = ingamePopups.FindAll(Qualifies);
        if (due.Count == 0) return;
        HasShownThisSession = true;
        foreach (var campaign in due) Count(campaign);
        SV_Root.Instance.LoadPopup(CarouselViewController.Name, due.OrderByDescending(static campaign => campaign.priority).ToList());
    }

    /// <summary>For developers: shows one campaign alone, whatever it asks for.</summary>
    /// <returns>"success", or why there is nothing to see.</returns>
    public static string TestShow(string jsonConfig)
    {
        if (JsonMapper.ReadOr<IngamePopup?>(jsonConfig, static () => null) is not { } campaign) return "json syntax error";
        SV_Root.Instance.LoadPopup(CarouselViewController.Name, new List<IngamePopup> { campaign });
        return "success";
    }

    /// <summary>False for a text that is no campaign.</summary>
    internal static bool Add(string text)
    {
        if (JsonMapper.ReadOr<IngamePopup?>(text, static () => null) is not { popupId.Length: > 0 } campaign)
        {
            LogV2.LogError("[IngamePopupSystem] ParseConfigToList error: " + text);
            return false;
        }
        ingamePopups.Add(campaign);
        if (Qualifies(campaign)) CommunicationEventTracking.LogIgPopupReady(campaign.popupId);
        return true;
    }

    internal static bool Qualifies(IngamePopup campaign) =>
        (!campaign.requirePassTutorial || PlayerDataService.Instance.isTutorialDone)
        && campaign.IsInTime(Now, GlobalService.Instance.Device.LocalTimeZone)
        && (Read().ingamePopupPrefList.Find(count => count.popupId == campaign.popupId) is not { } shown
            || shown.lastShowTime.Date != Now.Date || shown.todayShowCount < campaign.limitPerDay);

    internal static void Count(IngamePopup campaign)
    {
        var counts = Read();
        var before = counts.ingamePopupPrefList.Find(count => count.popupId == campaign.popupId);
        counts.ingamePopupPrefList.Remove(before!);
        counts.ingamePopupPrefList.Add(new IngamePopupPref
        {
            popupId = campaign.popupId,
            lastShowTime = Now.DateTime,
            todayShowCount = before?.lastShowTime.Date == Now.Date ? before.todayShowCount + 1 : 1,
        });
        Preferences.SetText(Counts, JsonMapper.Write(counts));
    }

    private static IngamePopupPrefList Read() => JsonMapper.ReadOr(Preferences.GetText(Counts), static () => new IngamePopupPrefList());
}

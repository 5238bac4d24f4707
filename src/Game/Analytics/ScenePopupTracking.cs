namespace Game.Analytics;

/// <summary>Knows where the player is, for the events that name the place: the screen, and the pop-ups over it.</summary>
public static partial class ScenePopupTracking
{
    public const string SEE_ALL = "see_all";
    public const string SEARCH = "search";
    public const string SETTINGS = "settings";
    public const string INGAMEPOPUP = "ingamepopup";
    public const string INTROSCENE = "introscene";

    private const string NotAPlace = "QuestNoti";

    // In the order in which they opened.
    private static readonly List<string> popups = [];

    public static string CurrentScene { get; private set; } = "";

    /// <summary>The pop-up in front, else the screen.</summary>
    public static string GetCurrentScenePopup() => popups.Count > 0 ? popups[^1] : CurrentScene;

    public static void StoreCurrentScene(string sceneName) => CurrentScene = StandardizeName(sceneName);

    public static void StoreCurrentPopup(string popupName)
    {
        var place = StandardizeName(popupName);
        if (place != NotAPlace && !popups.Contains(place)) popups.Add(place);
    }

    public static void RemoveCurrentPopup(string popupName)
    {
        RemoveSeeAlls(popupName);
        popups.Remove(StandardizeName(popupName));
    }

    /// <summary>Whatever closes takes the full lists that were open with it, unless it is such a list itself.</summary>
    public static void RemoveSeeAlls(string popupName)
    {
        if (!IsSeeAll(StandardizeName(popupName))) popups.RemoveAll(IsSeeAll);
    }

    private static bool IsSeeAll(string place) => place.Contains("discover.") && place.Contains("_all");
}

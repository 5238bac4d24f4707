namespace Game.Analytics;

/// <summary>Knows where the player is, for the events that name the place: the screen, and the pop-ups over it.</summary>
public static partial class ScenePopupTracking
{
    private const string NotAPlace = "QuestNoti";

    private static readonly List<string> popups = [];

    public static string CurrentScene { get; private set; } = "";

    public static IReadOnlyList<string> CurrentPopups => popups;

    public static void StoreCurrentScene(string sceneName) => CurrentScene = sceneName;

    public static void StoreCurrentPopup(string popupName)
    {
        if (popupName != NotAPlace && !popups.Contains(popupName))
            popups.Add(popupName);
    }

    public static void RemoveCurrentPopup(string popupName) => popups.Remove(popupName);
}

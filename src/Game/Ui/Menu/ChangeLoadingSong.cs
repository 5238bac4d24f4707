using Game.Profile;
using Stage.Storage;

namespace Game.Ui.Menu;

/// <summary>Counts the loading screens, which take turns.</summary>
public static partial class ChangeLoadingSong
{
    private const int Screens = 3;
    private const string Index = "LoadingScreenMainMenuIndex", Count = "COUNT_LOADING_CHANGE_SONG";

    public static void SetCountIndexLoadingNormal() => Preferences.SetInt(Index, (Preferences.GetInt(Index) + 1) % Screens);

    public static void SetCountLoadingChangeSong()
    {
        if (PlayerDataService.Instance.isTutorialDone) Preferences.SetInt(Count, Preferences.GetInt(Count) + 1);
    }
}

using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Gameplay.Scene;

/// <summary>
/// What loading screens tell: any hint at first, and for players in a test, after some games, the hints of a list in turn. Songs and
/// battles have lists of their own.
/// </summary>
public static class ChangeLoadingSong
{
    private const string Count = "COUNT_LOADING_CHANGE_SONG", MainMenuIndex = "LoadingScreenMainMenuIndex", BattleIndex = "LoadingScreenBattleModeIndex";

    private static (int Skip, int[] MainMenu, int[] Battle)? plan;
    private static string? planData;

    /// <summary>Players outside the test, and those who have played less than it wants, see any hint.</summary>
    public static bool DefaultChangeLoadingSong => Plan is not { } test || Preferences.GetInt(Count) < test.Skip;

    /// <summary>None for players outside the test, and for data that cannot be read.</summary>
    private static (int Skip, int[] MainMenu, int[] Battle)? Plan
    {
        get
        {
            var tests = AbtestController.Instance;
            if (tests.GetOptionAb(ABName.AB_CHANGE_LOADING_SONG) < 0) return null;
            var data = tests.GetDataOptionAb(ABName.AB_CHANGE_LOADING_SONG);
            if (data != planData) (plan, planData) = (Read(data), data);
            return plan;
        }
    }

    /// <summary>A song begins to load: the next hint has its turn.</summary>
    public static void SetCountIndexLoadingNormal()
    {
        if (!DefaultChangeLoadingSong) Advance(MainMenuIndex, plan!.Value.MainMenu.Length);
    }

    /// <summary>The same for a battle.</summary>
    public static void SetCountIndexLoadingOnline()
    {
        if (!DefaultChangeLoadingSong && IsBattle) Advance(BattleIndex, plan!.Value.Battle.Length);
    }

    public static void SetCountLoadingChangeSong()
    {
        if (PlayerDataService.Instance.isTutorialDone) Preferences.CountUp(Count);
    }

    /// <summary>The hint whose turn it is, from 0; null where any will do.</summary>
    public static int? GetIndexLoading()
    {
        if (DefaultChangeLoadingSong || !PlayerDataService.Instance.isTutorialDone) return null;
        var (list, index) = IsBattle ? (plan!.Value.Battle, BattleIndex) : (plan!.Value.MainMenu, MainMenuIndex);
        return list.Length == 0 ? null : list[Math.Clamp(Preferences.GetInt(index), 0, list.Length - 1)];
    }

    private static bool IsBattle => GlobalService.Instance.playmode == GAME_PLAY_MODE.ONLINE;

    private static void Advance(string index, int count)
    {
        var next = Preferences.GetInt(index) + 1;
        Preferences.SetInt(index, next < count ? next : 0);
    }

    /// <summary>Games to wait, then the hints for songs and those for battles, such as "3|0,2,1|4".</summary>
    private static (int, int[], int[])? Read(string data)
    {
        var parts = data.Split('|');
        if (parts.Length > 3) return null;
        try
        {
            int[][] numbers = [.. parts.Select(static part => part.Split(',').Select(int.Parse).ToArray())];
            return (numbers[0][0], numbers.ElementAtOrDefault(1) ?? [], numbers.ElementAtOrDefault(2) ?? []);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            LogV2.LogError("error " + error.Message);
            return null;
        }
    }
}

namespace Game.Profile;

// Results of battles, the rating, and the room the player was in.
public partial class PlayerDataService
{
    private static readonly TimeSpan roomMemory = TimeSpan.FromSeconds(600);
    private string recentRoomNum = "";
    private DateTime updateRoomRecent;

    /// <summary>The number of the last room, for ten minutes.</summary>
    public string RecentRoomNum
    {
        get => recentRoomNum = Now - updateRoomRecent <= roomMemory ? recentRoomNum : "";
        set
        {
            recentRoomNum = value;
            updateRoomRecent = Now;
        }
    }

    public void AddWinLoseOnlineResult(bool isWin)
    {
        GetPlayerData().UpdateWinLose(isWin);
        Save();
    }

    public int GetOnlineWin() => GetPlayerData().Online_win;

    public int GetOnlineLose() => GetPlayerData().Online_lose;

    public int GetTotalOnline() => GetOnlineWin() + GetOnlineLose();

    public int GetEloSystem() => GetPlayerData().Elo_system;

    public void AddEloSystem(int elo) => GetPlayerData().Elo_system += elo;

    public void MinusEloSystem(int elo) => GetPlayerData().Elo_system -= elo;
}

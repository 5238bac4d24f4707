using Stage.Storage;

namespace Game.Social;

/// <summary>Remembers by what the player wants to see everybody ranked.</summary>
public static class LeaderboardSortSelectionManager
{
    private const string KeyCurrentSortCriteria = "KeyCurrentLeaderboardSortSelection";

    public static event Action<LeaderboardSortCriteria>? OnSortCriteriaChanged;

    public static LeaderboardSortCriteria CurrentSortCriteria
    {
        get => (LeaderboardSortCriteria)Math.Clamp(Preferences.GetInt(KeyCurrentSortCriteria), 0, (int)LeaderboardSortCriteria.UniqueSongCount);
        set
        {
            if (value == CurrentSortCriteria) return;
            Preferences.SetInt(KeyCurrentSortCriteria, (int)value);
            OnSortCriteriaChanged?.Invoke(value);
        }
    }
}

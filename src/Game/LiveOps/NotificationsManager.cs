using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>How much waits behind each menu button, for the markers on them.</summary>
public class NotificationsManager
{
    private static NotificationsManager? instance;

    public static NotificationsManager Instance => instance ??= new NotificationsManager();

    public Dictionary<NotificationType, int> DataNotifi { get; } = [];

    public event Action<NotificationType, int>? NotifiChange;

    public int CountNotifi(NotificationType type) => DataNotifi.TryGetValue(type, out var count) ? count : type switch
    {
        NotificationType.SONG_LIST => Sum("G1"),
        NotificationType.SOCIAL => Sum("G2"),
        _ => 0,
    };

    /// <summary>Stores a count and tells the marker of its group too.</summary>
    public void SetNotifi(NotificationType type, int count)
    {
        NotifiChange?.Invoke(type, count);
        DataNotifi[type] = count;
        var isFirst = type.ToString().Contains("G1");
        NotifiChange?.Invoke(isFirst ? NotificationType.SONG_LIST : NotificationType.SOCIAL, Sum(isFirst ? "G1" : "G2"));
    }

    /// <summary>Counts anew what can be known here.</summary>
    public void CheckNotifi(NotificationType type)
    {
        int? count = type switch
        {
            NotificationType.G2_dailyReward => DailyRewards(),
            NotificationType.G1_levelUpReward =>
                ConfigManager.Instance.config_level_reward?.GetTotalRewardUnlocked(PlayerDataService.Instance.GetPlayerData().Level) ?? 0,
            NotificationType.G2_onlineMode => Preferences.GetInt("PLAY_ONLINE_MODE", 1) > 0 ? 1 : 0,
            NotificationType.G2_leaderBoard => Preferences.GetInt("VIEW_LEADERBOARD", 1) > 0 ? 1 : 0,
            _ => null,
        };
        if (count is { } known) SetNotifi(type, known);
    }

    private static int DailyRewards()
    {
        PlayerDataService.Instance.ResetDailyRewardState();
        return PlayerDataService.Instance.GetUserDailyReward().claimed ? 0 : 1;
    }

    private int Sum(string group) => DataNotifi.Where(entry => entry.Key.ToString().Contains(group)).Sum(static entry => entry.Value);
}

using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Ads;

/// <summary>How many videos for diamonds the player may still watch today.</summary>
public static class DiamondVideos
{
    private const string DayKey = "LIMIT_VIDEO_DAY";
    private const string CountKey = "LIMIT_VIDEO_COUNT";

    /// <summary>How many a day brings; 0 or less for any number.</summary>
    public static int Limit => ConfigManager.Instance.configsFrb?.limitWatchVideoReward ?? 0;

    public static bool IsLimited => Limit > 0;

    /// <summary>Those left today. A new day brings new ones.</summary>
    public static int Left
    {
        get
        {
            Refill();
            return Preferences.GetInt(CountKey, Limit);
        }
    }

    /// <summary>Takes one away; false when none was left.</summary>
    internal static bool Use()
    {
        var left = Preferences.GetInt(CountKey, Limit);
        if (!IsLimited || left < 1) return false;
        Preferences.SetInt(CountKey, left - 1);
        return true;
    }

    private static void Refill()
    {
        var now = GlobalService.Instance.GetTimeLocal();
        var today = now.Year * 10000 + now.Month * 100 + now.Day;
        if (Preferences.GetInt(DayKey, -1) == today) return;
        Preferences.SetInt(DayKey, today);
        Preferences.SetInt(CountKey, Limit);
    }
}

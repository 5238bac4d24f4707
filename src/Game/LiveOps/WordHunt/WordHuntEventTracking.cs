using Game.Analytics;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>Reports what happens in the word hunt.</summary>
public static class WordHuntEventTracking
{
    private const string SongCount = "WordHunt_SongStartCount", Duration = "WordHunt_Duration", Location = "WordHunt_RewardPopupLocation";

    private static string Word => WordHuntManager.instance?.GetFullWord() ?? "";

    private static int Day => PlayerDataService.Instance.GetPlayerData().countCycleWordHunt;

    /// <summary>The player comes to the quests.</summary>
    public static void LogBottomClickMissionTab() => AnalyticsHelper.Instance.LogBottomClickWithAccum("mission");

    /// <summary>The player looks at the word hunt.</summary>
    public static void LogWordHuntClick() => AnalyticsHelper.Instance.LogNormal("wordhunt_click");

    public static void LogWordHuntInfoShown() => AnalyticsHelper.Instance.LogNormal("wordhunt_info_shown");

    /// <param name="isOut">The letter lies beside its tile and not on it.</param>
    public static void LogWordHuntLetterShown(int count, bool isOut, float timeAppear) =>
        Log("letter_shown", "letter_shown_no", count, isOut, timeAppear);

    /// <param name="number">The letter's place in the word, from 1.</param>
    /// <param name="isOut">The letter lay beside its tile and not on it.</param>
    public static void LogWordHuntLetterCollected(int number, bool isOut, float timeAppear) =>
        Log("letter_collected", "letter_no", number, isOut, timeAppear);

    /// <summary>A word is complete: after how many songs and how long a play. Counts anew for the next word.</summary>
    public static void LogWordHuntCompleted(int weekDay)
    {
        var (songs, seconds) = (Preferences.GetInt(SongCount), Preferences.GetFloat(Duration));
        if (songs <= 0 || seconds <= 0) return;
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate("wordhunt_completed", new Dictionary<string, object?>
        {
            ["word"] = Word,
            ["wordhunt_day"] = weekDay,
            ["duration"] = seconds,
            ["song_start_count"] = songs,
        });
        Preferences.SetInt(SongCount, 0);
        Preferences.SetFloat(Duration, 0);
    }

    public static void LogWordHuntRewardReceived(IEnumerable<QuestReward> rewards, RewardPopupLocation location)
    {
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate("wordhunt_reward_received", new Dictionary<string, object?>
        {
            ["reward_type"] = string.Join(',', rewards.Select(static reward => reward.type)),
            ["location"] = location == RewardPopupLocation.trigger ? Preferences.GetText(Location) : location.ToString(),
        });
        Preferences.SetText(Location, location.ToString());
    }

    private static void Log(string name, string numberName, int number, bool isOut, float timeAppear) =>
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(name, new Dictionary<string, object?>
        {
            [numberName] = number,
            ["word"] = Word,
            ["wordhunt_day"] = Day,
            ["placement"] = isOut ? "out" : "in",
            ["appear_time"] = timeAppear,
        });
}

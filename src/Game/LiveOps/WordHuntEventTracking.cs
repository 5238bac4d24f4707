using Game.Analytics;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>Reports the letters of the word hunt.</summary>
public static class WordHuntEventTracking
{
    private static string Word => WordHuntManager.instance?.GetFullWord() ?? "";

    private static int Day => PlayerDataService.Instance.GetPlayerData().countCycleWordHunt;

    /// <param name="isOut">The letter lies beside its tile and not on it.</param>
    public static void LogWordHuntLetterShown(int count, bool isOut, float timeAppear) =>
        Log("letter_shown", "letter_shown_no", count, isOut, timeAppear);

    /// <param name="number">The letter's place in the word, from 1.</param>
    /// <param name="isOut">The letter lay beside its tile and not on it.</param>
    public static void LogWordHuntLetterCollected(int number, bool isOut, float timeAppear) =>
        Log("letter_collected", "letter_no", number, isOut, timeAppear);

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

using System.Globalization;
using Game.Analytics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Storage;

namespace Game.Results;

/// <summary>Remembers the player's first songs, the stars before a run, and the time spent in songs.</summary>
public static class ResultMemory
{
    private const int FirstSongs = 2;
    private const string TimeInSongs = "INC_TIME_GAMEPLAY";

    /// <summary>The player's stars before the last run.</summary>
    public static int StarsBefore { get; private set; }

    public static void Start()
    {
        SongRun.Chosen += static _ => StarsBefore = PlayerDataService.Instance.GetPlayerData().GetTotalStar();
        SongRun.Ended += Remember;
    }

    private static void Remember(SongRun run)
    {
        if (!run.HasStarted || run.Song is not { } song) return;
        var first = PlayerDataService.Instance.GetPlayerData().SyncLocalData.songFirstPlayed ??= [];
        if (first.Count < FirstSongs && run.Outcome != RunOutcome.Quit) first.Add(song.troveID);
        var total = Preferences.GetFloat(TimeInSongs, 1) + run.SecondsPlayed;
        Preferences.SetFloat(TimeInSongs, total);
        AnalyticsHelper.Instance.AddFirebaseUserProperties("TimeSP", total.ToString(CultureInfo.InvariantCulture));
    }
}

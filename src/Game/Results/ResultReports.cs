using System.Globalization;
using Game.Analytics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Storage;

namespace Game.Results;

/// <summary>Reports what a run has brought, and remembers the player's first songs and the time spent in songs.</summary>
public static class ResultReports
{
    /// <summary>Shorter runs say nothing of the song.</summary>
    private const float LeastSeconds = 15;

    private const int FirstSongs = 2;
    private const string TimeInSongs = "INC_TIME_GAMEPLAY";

    /// <summary>The player's stars before the last run.</summary>
    public static int StarsBefore { get; private set; }

    public static void Start()
    {
        SongRun.Keeping += ReportBefore;
        SongRun.Ended += Remember;
    }

    private static void ReportBefore(SongRun run)
    {
        StarsBefore = PlayerDataService.Instance.GetPlayerData().GetTotalStar();
        if (run.Outcome == RunOutcome.Quit || run.SecondsPlayed <= LeastSeconds) return;
        var part = run.TotalTiles > 0 ? 100.0 * run.TilesHit / run.TotalTiles : 0;
        AnalyticsHelper.Instance.Log_Me_Result(run.Song, run.Score, part, 0, "normal");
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

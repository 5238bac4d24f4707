using Game.Gameplay.Engine;

namespace Game.Analytics;

/// <summary>Reports what happens in runs.</summary>
public static class RunReports
{
    private const int AllStars = 3;

    public static void Start()
    {
        SongRun.StarWon += ReportStar;
        BonusTileManager.OnTileBonus_Hit -= ReportBox;
        BonusTileManager.OnTileBonus_Hit += ReportBox;
    }

    private static void ReportBox(TileBonus box) => AnalyticsHelper.Instance.LogNormalAnalytic("EventBox_Click");

    private static void ReportStar(SongRun run)
    {
        if (run.Stars != AllStars) return;
        AnalyticsHelper.Instance.LogSongEndUnique3Starts(run.Song, "normal");
        AnalyticsHelper.Instance.LogSongEnd3Stars(run.Song, "normal");
    }
}

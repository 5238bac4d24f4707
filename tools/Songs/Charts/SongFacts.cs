using System.Globalization;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>How a chart's figures are written for the game.</summary>
public static class SongFacts
{
    private const double TileHeight = 4.8;

    public static string Join(IEnumerable<double> values) =>
        string.Join(';', values.Select(value => value.ToString("0.###", CultureInfo.InvariantCulture)));

    /// <summary>
    /// The scroll speed of songs without a tempo list: 1900 stands for four tiles a second. The lists call a song easy or
    /// hard by it, so it is that of the song's fastest section.
    /// </summary>
    public static double ScrollSpeed(double tileSeconds) => TileHeight / tileSeconds * 1900 / (4 * TileHeight);

    /// <summary>
    /// Where the sections start. The older charts run at one tempo and are sped up by section, so their
    /// sections lie where they would without that; all others follow the recording's own clock.
    /// </summary>
    public static IEnumerable<double> Clip(Chart chart) => chart.Score.Chart == ChartKind.Older
        ? chart.Performance.SectionStarts.Select(start => start * chart.Performance.Tempo.Changes[0].Microseconds / 1_000_000)
        : chart.SectionSeconds;

    public static IEnumerable<double> Speeds(Chart chart) =>
        chart.Score.Sections.Select(section => chart.Score.Chart == ChartKind.Older ? section.Speed : 1);
}

using Game.Charts;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>Writes a chart in the form that its score asks for.</summary>
public static class ChartFile
{
    public static byte[] Write(Chart chart) => chart.Score.Chart switch
    {
        ChartKind.Older => OlderChart.Write(chart),
        ChartKind.Enciphered => CryptoHelper.EnCryptMidiFile(MusicalChart.Write(chart)),
        ChartKind.Onsets => OnsetChart.Write(chart),
        _ => MusicalChart.Write(chart),
    };
}

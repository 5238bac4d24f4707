using System.Globalization;

namespace Game.Analytics;

/// <summary>How smoothly a song ran, in the form that is kept until it is reported.</summary>
public sealed class FPSTrackerData
{
    public float avgFPS;
    public float highestFPS;
    public float lowestFPS;
    public float duration;
    public string gameContext = "";

    /// <summary>The seconds at which the rate fell suddenly.</summary>
    public List<float> fpsTimesDropped = [];

    public int fpsDropCount => fpsTimesDropped.Count;

    /// <summary>As much as can be read of a text that <see cref="ToString"/> made.</summary>
    public static FPSTrackerData FromString(string text)
    {
        var data = new FPSTrackerData();
        try
        {
            if (text.Split(';') is not [var average, var highest, var lowest, var seconds, var context, _, .. var drops]) return data;
            (data.avgFPS, data.highestFPS, data.lowestFPS, data.duration) = (Number(average), Number(highest), Number(lowest), Number(seconds));
            data.gameContext = context;
            data.fpsTimesDropped.AddRange(drops.Select(Number));
        }
        catch (FormatException e)
        {
            LogV2.LogError("FPSTrackerData FromString error: " + e.Message);
        }
        return data;

        static float Number(string part) => float.Parse(part, CultureInfo.InvariantCulture);
    }

    public string Drops() => string.Join(';', fpsTimesDropped.Select(static time => time.ToString(CultureInfo.InvariantCulture)));

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{avgFPS};{highestFPS};{lowestFPS};{duration};{gameContext};{fpsDropCount}") + (fpsDropCount > 0 ? ";" + Drops() : "");
}

using System.Globalization;

namespace Game.Charts.Onset;

/// <summary>Lists of numbers, as onset analyses write and measure them.</summary>
public static class CadrixUtil
{
    /// <summary>Reads a list of numbers in brackets; a blank text is an empty list.</summary>
    public static List<float> SimpleArrayJSONParse(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return [];
        int open = text.IndexOf('['), close = text.LastIndexOf(']');
        if (open < 0 || close < open) throw new FormatException("Wrong Simple JSON Format!");

        var numbers = new List<float>();
        foreach (var entry in text[(open + 1)..close].Split(',', StringSplitOptions.RemoveEmptyEntries))
            numbers.Add(float.TryParse(entry, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException("Wrong Simple JSON Format!"));
        return numbers;
    }

    /// <summary>The mean of the numbers from one place up to another, which is left out.</summary>
    public static float GetMean(IReadOnlyList<float> numbers, int start, int end)
    {
        var sum = 0f;
        for (var i = start; i < end; i++) sum += numbers[i];
        return end > start ? sum / (end - start) : 0;
    }
}

namespace Game.Core;

/// <summary>Texts and times as other services give them.</summary>
public static class GameUtils
{
    private const string hidden = "***";

    /// <summary>Stars in place of the first third, for ids in the log.</summary>
    public static string ToStringHide(string? text)
    {
        if (text is not { Length: > 2 })
            return hidden;

        var count = (int)(0.3f * text.Length);
        if (count < 4)
            count = 3;

        return text.Length > count ? new string('*', count) + text[count..] : hidden;
    }

    /// <summary>Whole seconds only.</summary>
    public static DateTime UnixTimeToDateTime(long milliseconds) => DateTime.UnixEpoch.AddSeconds(milliseconds / 1000);
}

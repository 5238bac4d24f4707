using System.Globalization;
using Game.Profile;
using Game.Services;
using Stage.Storage;

namespace Game.Ads;

/// <summary>Tells the service that chooses the clips what kind of player it has: age, gender, and since when they play.</summary>
public static class SegmentationForIRS
{
    public const string AGE = "age";
    public const string GENDER = "gender";
    public const string USER_CREATION_DATE = "userCreationDate";

    /// <summary>What the answers of the survey stand for.</summary>
    private static readonly Dictionary<string, string> answers = new()
    {
        ["43"] = "15", ["44"] = "19", ["40"] = "29", ["45"] = "39", ["46"] = "55", ["35"] = "male", ["36"] = "female",
    };

    /// <param name="answerIds">Only the first counts.</param>
    public static void SetDemographicInfo(int questionId, string answerIds)
    {
        var key = questionId switch { 7 or 8 => AGE, 10 => GENDER, _ => "" };
        if (key.Length > 0 && answers.TryGetValue(answerIds.Split(',')[0], out var value)) Store(key, value);
    }

    /// <summary>A new player begins now.</summary>
    public static void SetUserCreationDate() =>
        Store(USER_CREATION_DATE, new DateTimeOffset(GlobalService.Instance.GetCurrentUTCTime(), TimeSpan.Zero).ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));

    public static void SetSegmentationIRS()
    {
        foreach (var key in (string[])[AGE, GENDER, USER_CREATION_DATE])
        {
            if (Preferences.GetText(key) is { Length: > 0 } value && (key == GENDER || long.TryParse(value, CultureInfo.InvariantCulture, out _)))
                OutsideServices.Videos.SetMetaData(key, value);
        }
    }

    private static void Store(string key, string value)
    {
        Preferences.SetText(key, value);
        SetSegmentationIRS();
    }
}

using System.Text.Json.Nodes;
using Game.App;
using Game.Config;
using Game.LiveOps;
using Game.Profile;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>The surveys of the remote configuration, and how often each was shown: in this run, today and ever.</summary>
public sealed class ConfigSurveyPayment
{
    private const string PREFIX = "PREF_SURVEY";

    // One number on the device holds the day, the total of two digits and today's count of one.
    private const int DayPlace = 100_000, MostToday = 9, MostEver = 99, FirstYear = 2020;

    private readonly Dictionary<string, int> sessions = [];

    public ConfigSurveyPayment(string? surveyConditions)
    {
        try
        {
            if (string.IsNullOrWhiteSpace(surveyConditions) || JsonNode.Parse(surveyConditions) is not JsonObject surveys) return;
            foreach (var (key, survey) in surveys)
            {
                if (survey != null && JsonMapper.Read<ConfigSurveyItem>(survey.ToJsonString()) is { } item) items.Add(new(key, item));
            }
        }
        catch (Exception e)
        {
            items.Clear();
            LogV2.LogWarning("surveyConditions cannot be read: " + e.Message);
        }
    }

    /// <summary>In the order of the configuration, which is the order in which they are offered.</summary>
    public List<KeyValuePair<string, ConfigSurveyItem>> items { get; } = [];

    private static int DayCode
    {
        get
        {
            var now = GlobalService.Instance.GetTimeLocal();
            return (now.Year - FirstYear) * 1000 + now.DayOfYear;
        }
    }

    public static string ConvertSceneLocation(Scenes scene) => scene switch
    {
        Scenes.ResultUI => "result",
        Scenes.MergeSceneUI_3 => "home",
        _ => "",
    };

    public ConfigSurveyItem? GetPopupDataByEnum(string key)
    {
        var item = items.Find(survey => survey.Key == key).Value;
        if (item != null && string.IsNullOrWhiteSpace(item.name)) item.name = key;
        return item;
    }

    public bool CheckCondition(string key)
    {
        if (GetPopupDataByEnum(key) is not { } survey || !CheckExtraCondition(survey)) return false;
        if (sessions.TryGetValue(key, out var shown) && shown >= survey.showPerSession) return false;
        var (day, total, today) = Read(key);
        return total < Math.Min(survey.maxShow, MostEver) && (day < DayCode || today < Math.Min(survey.showPerDay, MostToday));
    }

    /// <summary>Counts a showing. One that was answered to its end has been shown for the last time.</summary>
    public void UpdateCondition(string key, bool forceMaxShow)
    {
        if (GetPopupDataByEnum(key) is not { } survey) return;
        sessions[key] = sessions.GetValueOrDefault(key) + 1;
        var (day, total, today) = Read(key);
        if (day < DayCode) today = 0;
        else if (forceMaxShow) (today, total) = (Math.Min(survey.showPerDay, MostToday) - 1, Math.Min(survey.maxShow, MostEver) - 1);
        Preferences.SetInt(PREFIX + key, DayCode * DayPlace + Math.Clamp(total + 1, 0, MostEver) * 10 + Math.Clamp(today + 1, 0, MostToday));
        Preferences.FlushAside();
    }

    private static bool CheckExtraCondition(ConfigSurveyItem survey)
    {
        var place = ConvertSceneLocation(SceneManager.Instance.CurrentScene);
        if (!survey.enable || survey.questions.Count == 0 || place.Length == 0 || !survey.locations.Contains(place)) return false;
        try
        {
            return survey.jsonCondition == null || JsonExpressionEvaluator.IsMatch(survey.jsonCondition);
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or FormatException or InvalidOperationException)
        {
            LogV2.LogWarning($"The condition of the survey {survey.name} cannot be read: {e.Message}");
            return false;
        }
    }

    private static (int Day, int Total, int Today) Read(string key)
    {
        var kept = Preferences.GetInt(PREFIX + key);
        return (kept / DayPlace, kept / 10 % 100, kept % 10);
    }
}

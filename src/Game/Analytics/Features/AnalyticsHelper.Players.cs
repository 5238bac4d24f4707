using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Analytics;

// Searches, notifications, levels and friends.
public partial class AnalyticsHelper
{
    /// <param name="top5_name">The first results by name, each under a key of its own.</param>
    /// <param name="top5_id">The same results by id.</param>
    public void LogSongSearch(string keyword, SearchFinishAction searchFinishAction, int numOfResults,
        IReadOnlyDictionary<string, string>? top5_name, IReadOnlyDictionary<string, string>? top5_id)
    {
        if (string.IsNullOrWhiteSpace(keyword)) return;
        Preferences.SetText("song_search_last_keyword", keyword);
        var values = new Dictionary<string, object?>
        {
            ["action_after_search"] = searchFinishAction.ToString(),
            ["search_keywords"] = keyword,
            ["number_of_results"] = numOfResults,
            ["connection"] = OnlineStatus(),
            ["mode"] = ABTestManager.Instance.IsInKidMode ? "kid" : "normal",
        };
        foreach (var (key, value) in top5_id ?? new Dictionary<string, string>()) values[key] = value;
        foreach (var (key, value) in top5_name ?? new Dictionary<string, string>()) values[key] = value;
        LogNormalAnalyticMultipleKeyValue("song_search", values);
    }

    /// <param name="data">The notification as it was stored, in JSON.</param>
    public void LogNotificationClick(string data)
    {
        try
        {
            if (JsonNode.Parse(data)?["notification_id"]?.ToString() is { } id && !string.IsNullOrWhiteSpace(id)) Count("ln_click", ("id", id));
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            LogV2.LogError("LogNotificationClick error: " + e.Message);
        }
    }

    public void LogLevelUp(int level)
    {
        LogNormalAnalytic("Lvlup", "Level", Text(level));
        LogAFAnalyticDic("af_level", new Dictionary<string, string>
        {
            ["af_level"] = Text(level),
            ["af_country"] = PlayerDataService.Instance.GetPlayerData().country,
            ["af_time_in_game"] = Text(Preferences.GetFloat(ProfileKeys.TimeInGame, 1)),
        });
        LogAFAnalyticDic("Lvup_" + Text(level), new Dictionary<string, string>());
    }

    public void LogFBInviteClick(bool setting) => LogNormalAnalytic("FB Invite Friend Click" + (setting ? " setting" : ""));

    public void LogFBInviteSuccess(bool setting) => LogNormalAnalytic("Fb Invite Success" + (setting ? " setting" : ""));
}

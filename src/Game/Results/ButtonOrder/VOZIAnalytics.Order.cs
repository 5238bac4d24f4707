using System.Text.Json.Nodes;
using Stage.Storage;

namespace Game.Results;

// Which buttons come first. They go by numbers; the ranking has two, one for players who are logged in.
public sealed partial class VOZIAnalytics
{
    public const int FB_LOGIN_INDEX = 0, VideoIndex = 2, BattleIndex = 3, Leadboard_INDEX = 4;

    private const string DrawnOnce = "VOZI_GROUP_2_DATA", LastAnswer = "VOZI_DATA_SERVER", LastOrder = "VOZI_CACHE_LIST";
    private const int ByModel = 0, BySavedChance = 1, ByChance = 2, ByChanceAtOnce = 3, Places = 3;

    /// <summary>Gives the order to the receiver; none where the buttons stay as they are.</summary>
    public void GetData(Action<List<int>?> result)
    {
        var option = Option;
        if (option < 0) return;
        if (option == ByChanceAtOnce)
        {
            result(Draw());
            return;
        }
        if (!isVoziEnable)
        {
            result(null);
            return;
        }
        switch (option)
        {
            case ByModel:
                // The answer is for the next result.
                SendData();
                result(Read(Preferences.GetText(LastOrder), '_'));
                break;
            case BySavedChance:
                if (Read(Preferences.GetText(DrawnOnce), '-') is not { Count: Places } saved || saved.Contains(1) || saved.Contains(5))
                    Preferences.SetText(DrawnOnce, string.Join('-', saved = Draw()));
                result(saved);
                break;
            case ByChance:
                result(Draw());
                break;
        }
    }

    public void SendData()
    {
        Helper.LogEngagement();
        UpdateBoolData();
        var json = JsonMapper.Write(VoziModel);
        LogV2.Log(LogV2Type.VOZI, " SendData to server " + json);
        aswPost.SendAmasonS3Request(json, OnCompleteGetDataAws);
    }

    public void OnCompleteGetDataAws(string? serverData)
    {
        LogV2.Log(LogV2Type.VOZI, " OnCompleteGetDataAws data " + serverData);
        if (string.IsNullOrEmpty(serverData)) return;
        Preferences.SetText(LastAnswer, serverData);
        if (ScoresIn(serverData) is { } scores && GetIndexTop3(scores) is { } order) Preferences.SetText(LastOrder, string.Join('_', order));
    }

    /// <summary>The three buttons with the best scores. Of the ranking's two numbers the better one counts.</summary>
    internal static List<int>? GetIndexTop3(IReadOnlyList<float> scores)
    {
        if (scores.Count <= Leadboard_INDEX) return null;
        var weaker = scores[FB_LOGIN_INDEX] > scores[Leadboard_INDEX] ? Leadboard_INDEX : FB_LOGIN_INDEX;
        return [.. Enumerable.Range(0, scores.Count).Where(index => index != weaker && index is not (1 or 5)).OrderByDescending(index => scores[index]).Take(Places)];
    }

    private static List<float>? ScoresIn(string answer)
    {
        try
        {
            return JsonNode.Parse(answer)?["outputs"]?["output"]?["floatVal"]?.AsArray().Select(static score => score!.GetValue<float>()).ToList();
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or InvalidOperationException or NullReferenceException or FormatException)
        {
            LogV2.LogWarning("The model's answer cannot be read: " + e.Message);
            return null;
        }
    }

    private static List<int> Draw()
    {
        int[] order = [FB_LOGIN_INDEX, VideoIndex, BattleIndex];
        Random.Shared.Shuffle(order);
        return [.. order];
    }

    private static List<int>? Read(string text, char between)
    {
        var order = new List<int>();
        foreach (var part in text.Split(between))
        {
            if (!int.TryParse(part, out var index)) return null;
            order.Add(index);
        }
        return order;
    }
}

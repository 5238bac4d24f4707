using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Analytics;
using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>
/// Whether a player is meant by a condition of the remote configuration, such as five songs or more and option 1 of a test:
/// <code>{"$and":[{"$ge":{"song_start":5}},{"$ab.AB_CHECKPOINT":1}]}</code>
/// </summary>
public static class JsonExpressionEvaluator
{
    public const string AbPrefix = "$ab.", DaydiffSymbol = "$daydiff";

    /// <summary>Only the first property counts; an object without any is true. What is no condition throws.</summary>
    public static bool IsMatch(string json) => IsMatch(JsonNode.Parse(json));

    public static bool IsMatch(JsonNode? token)
    {
        if (token is not JsonObject condition) throw new JsonException("A condition has to be an object");
        return condition.Count == 0 || GetResult(condition.First());
    }

    public static bool GetResult(KeyValuePair<string, JsonNode?> property) => property.Key switch
    {
        "$not" => !IsMatch(property.Value),
        "$and" => Members(property).All(IsMatch),
        "$or" => Members(property).Any(IsMatch),
        "$ge" => Compared(property.Value, static (value, than) => value >= than),
        "$gt" => Compared(property.Value, static (value, than) => value > than),
        "$le" => Compared(property.Value, static (value, than) => value <= than),
        "$lt" => Compared(property.Value, static (value, than) => value < than),
        var name => GetValue(name) == Number(property.Value),
    };

    /// <summary>A player's option in a test, the days since the game was installed, or how often an event was counted.</summary>
    public static float GetValue(string name)
    {
        if (name == DaydiffSymbol) return PlayerDataService.Instance.install_day_0h;
        if (!name.StartsWith(AbPrefix, StringComparison.Ordinal)) return AnalyticsHelper.GetAccumulatedCount(name) - 1;
        return Enum.TryParse<ABName>(name[AbPrefix.Length..], out var test) ? AbtestController.Instance.GetOptionAb(test) : -1;
    }

    private static JsonArray Members(KeyValuePair<string, JsonNode?> property) => property.Value as JsonArray ?? throw new JsonException(property.Key + " needs a list");

    private static bool Compared(JsonNode? operands, Func<float, float, bool> compare)
    {
        if (operands is not JsonObject { Count: > 0 } pair) throw new JsonException("A comparison needs a name and a number");
        var (name, than) = pair.First();
        return compare(GetValue(name), Number(than));
    }

    private static float Number(JsonNode? value) =>
        float.TryParse(value?.ToString(), System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : throw new JsonException("This is no number: " + value?.ToJsonString());
}

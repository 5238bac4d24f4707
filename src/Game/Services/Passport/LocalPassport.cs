using System.Text.Json.Nodes;

namespace Game.Services;

/// <summary>Gives this install's player an id that nobody else knows of. Nothing is sent.</summary>
public sealed class LocalPassport : IPassportService
{
    public void Ask(string operation, string json, Action<ResponseData> onAnswer)
    {
        var request = JsonNode.Parse(json)!;
        var known = (string?)request["zelId"];
        var answer = new JsonObject
        {
            ["data"] = new JsonObject
            {
                ["zelId"] = string.IsNullOrEmpty(known) ? Guid.NewGuid().ToString("N") : known,
                ["zelDeviceId"] = (string?)request["ids"]?["zelDeviceId"],
            },
        };
        onAnswer(new ResponseData { data = answer.ToJsonString() });
    }
}

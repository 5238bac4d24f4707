using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;
using Stage.Storage;
using Stage.Web;

namespace Game.Config;

/// <summary>What the host publishes under names: one JSON object at the address in the setting "RemoteConfigUrl".</summary>
public static class RemoteValues
{
    /// <summary>A routine that fetches them anew. Its end gets them, or none with the reason in the log.</summary>
    public static IEnumerator Fetch(Action<JsonObject?> onEnd)
    {
        using var request = WebRequest.Get(Settings.Get("RemoteConfigUrl", "")).Send();
        yield return request;
        onEnd(Read(request));
    }

    private static JsonObject? Read(WebRequest request)
    {
        var error = request.Error;
        try
        {
            if (error == null && JsonNode.Parse(request.Text) is JsonObject values) return values;
        }
        catch (JsonException e)
        {
            error = e.Message;
        }
        LogV2.LogWarning(LogV2Type.LOG_CONFIG, $"Fetch encountered an error. {error}");
        return null;
    }
}

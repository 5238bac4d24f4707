using System.Collections;
using System.Text.Json;
using Stage.Nodes;
using Stage.Web;

namespace Game.Content;

/// <summary>Asks the recommendation service once which songs go with those played lately.</summary>
public sealed class OstinatoHelper(string api)
{
    private List<string> recentTroveIDs = [];
    private Action<List<string>>? onComplete;

    public OstinatoHelper SetListTroveIDs(List<string> ids)
    {
        recentTroveIDs = ids;
        return this;
    }

    public OstinatoHelper Set_OnComplete(Action<List<string>> callback)
    {
        onComplete = callback;
        return this;
    }

    /// <summary>Runs as long as the component does. Only a good answer calls back.</summary>
    public void Request(Component behaviour) => behaviour.Run(Ask());

    private IEnumerator Ask()
    {
        using var request = WebRequest.Get(api + string.Join(',', recentTroveIDs.Select(Uri.EscapeDataString))).Send();
        yield return request;
        if (request.Error != null || string.IsNullOrWhiteSpace(request.Text)) yield break;

        if (Read(request.Text) is { } ids) onComplete?.Invoke(ids);
    }

    private static List<string>? Read(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return json.RootElement.GetProperty("success").GetBoolean()
                ? [.. json.RootElement.GetProperty("data").GetProperty("song_ids").EnumerateArray().Select(static id => id.GetString()!)]
                : null;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            LogV2.LogError("Ostinato response: " + e.Message);
            return null;
        }
    }
}

using System.Text.Json;
using Stage.Storage;

namespace Game.Core;

/// <summary>Answers with JSON whose field "datetime" holds the time.</summary>
public sealed class WorldTimeAPI() : GetTimeAPI(Settings.Get("TimeApiUrl"))
{
    public override DateTime HandleResponse(string response)
    {
        if (response.Length == 0)
            return DateTime.Now;

        try
        {
            using var json = JsonDocument.Parse(response);
            return json.RootElement.GetProperty("datetime").GetDateTimeOffset().LocalDateTime;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            LogV2.LogError($"WorldTimeAPI response: {response} - error: {e.Message}");
            return DateTime.Now;
        }
    }
}

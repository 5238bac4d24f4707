using System.Text.Json.Serialization;

namespace Game.Profile;

/// <summary>Small things that only this device keeps.</summary>
public class TrivialDataModel
{
    public Dictionary<string, int>? _eventSampling;

    [JsonInclude, JsonPropertyOrder(1)] public Dictionary<string, int> EventSampling { get => _eventSampling ??= []; private set => _eventSampling = value; }
}

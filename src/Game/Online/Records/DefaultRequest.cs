using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>A request without data of its own.</summary>
public sealed class DefaultRequest(int type) : IBaseRequest
{
    public int type { get; set; } = type;

    public JsonObject ToJsonObject() => new() { ["type"] = type };
}

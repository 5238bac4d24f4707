using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>A record that answers a request.</summary>
public interface IBaseResponse
{
    /// <summary>A <see cref="ResponseType"/>.</summary>
    int result_code { get; set; }

    /// <summary>Takes over what is there and keeps the rest.</summary>
    void AppendJsonObject(JsonObject? json);
}

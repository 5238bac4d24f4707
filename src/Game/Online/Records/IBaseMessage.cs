using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>A record that the battle server also sends by itself.</summary>
public interface IBaseMessage
{
    int result_code { get; set; }

    void AppendJsonObject(JsonObject? json);
}

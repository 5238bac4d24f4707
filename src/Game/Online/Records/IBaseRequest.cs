using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>A record that the game sends to the battle server.</summary>
public interface IBaseRequest
{
    /// <summary>A <see cref="RequestType"/>.</summary>
    int type { get; set; }

    JsonObject ToJsonObject();
}

using System.Text.Json.Serialization;

namespace Game.Social;

/// <summary>A player on a shared picture.</summary>
public sealed class RawDataUserShare
{
    public int rank;

    /// <summary>Only of the player who shares.</summary>
    public string? fbId;

    /// <summary>Others are not named in full: <see cref="SocialPost.ParseNameUserToShare"/>.</summary>
    public string name = "...";

    public int totalCrown, level, score;

    /// <summary>The player who shares.</summary>
    public bool me;

    /// <summary>The player's picture, where the game draws it itself.</summary>
    [JsonIgnore] public string? art;
}

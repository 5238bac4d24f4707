using Stage.Storage;

namespace Game.Config;

/// <summary>
/// Where published tables and songs are fetched from. Without a host the addresses stay relative:
/// they still name the built-in copies, and nothing is fetched.
/// </summary>
public static class ContentDelivery
{
    /// <summary>The host's address with its closing slash, from the setting "ContentUrl"; empty when the game plays offline.</summary>
    public static string Host { get; set; } = Settings.Get("ContentUrl", "");

    /// <summary>Where a published file is. A whole address stays as it is.</summary>
    public static string Url(string path) => path.Contains("://") ? path : Host + path;
}

namespace Game.Config;

/// <summary>
/// Where published tables and songs are fetched from. Without a host the addresses stay relative:
/// they still name the built-in copies, and nothing is fetched.
/// </summary>
public static class ContentDelivery
{
    /// <summary>The host's address with its closing slash; a setting, empty when the game plays offline.</summary>
    public static string Host { get; set; } = "";

    public static string Url(string path) => Host + path;
}

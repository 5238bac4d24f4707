namespace Game.Content;

/// <summary>What the game decides for the content client before that starts.</summary>
public sealed class TroveSetting
{
    private static readonly TroveSetting shared = new();

    /// <summary>Names the game to the service. Never logged.</summary>
    public string accessKey = "";

    public bool debuggable = true;

    /// <summary>The client's events also go to analytics.</summary>
    public bool enableFirebaseAnalytics = true;

    /// <summary>The one object that game and client share.</summary>
    public static TroveSetting Load() => shared;
}

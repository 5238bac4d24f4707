namespace Game.Config;

public static partial class GameConsts
{
    // How far a song's sound runs ahead of its tiles, in seconds, by what it is heard through.
    public const string HEADSET_SYNC = "HEADSET_SYNC";
    public const string NORMAL_SYNC = "NORMAL_SYNC";
    public const float NORMAL_SYNC_VAL = 0.03f;
    public static float HEADSET_SYNC_VAL = 0.5f;

    /// <summary>How often the player was told that headphones need a delay of their own, and how often is enough.</summary>
    public const string HEADSET_LIMIT = "HEADSET_LIMIT";
    public const int MAX_SHOWN_HEADSET = 3;

    /// <summary>Songs begin with tiles that hit themselves.</summary>
    public static bool isPlayAuto;
}

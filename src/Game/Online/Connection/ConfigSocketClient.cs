using Stage.Storage;

namespace Game.Online;

/// <summary>How the game reaches the battle server.</summary>
public class ConfigSocketClient
{
    public const string Path = "/socket.io/?EIO=4&transport=websocket";

    private const int Port = 6969;

    /// <summary>Where it is; empty for the game's own server. Passwords of rooms go over it: only "wss" hides them on their way.</summary>
    public string url = Address(Settings.Get("BattleUrl", ""));

    public int reconnectDelay = 5;

    /// <summary>An answer that comes later than this many seconds counts as none.</summary>
    public float ackExpirationTime = 1800;

    public float pingInterval = 25;

    /// <summary>A server that has not been heard for so many seconds is gone.</summary>
    public float pingTimeout = 60;

    public int reconnectionAttempts;

    /// <summary>The whole address for what a setting gives: a host, or one with scheme and port.</summary>
    internal static string Address(string set) => set.Length == 0 ? "" : (set.Contains("://") ? set.TrimEnd('/') : $"ws://{set}:{Port}") + Path;
}

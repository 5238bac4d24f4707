using Stage.Storage;

namespace Game.Charts;

/// <summary>
/// Gives the keys of note files: from the settings where they are set, else from the shipped file GameKey.json,
/// which holds those of the songs that ship beside it.
/// </summary>
public static class GlobalKey
{
    private static GameKey? gamekey;

    static GameKey Shipped => gamekey ??= JsonMapper.Read<GameKey>(Resources.Text("GameKey"))
        ?? throw new InvalidOperationException("The file GameKey.json is missing, and with it the keys of note files");

    public static string GetMidiKey() => Settings.Secret("midiKey") ?? Shipped.midiKey;

    public static byte[] GetMidiSalt() => Convert.FromBase64String(Settings.Secret("midiSalt") ?? Shipped.midiSalt);

    public static string GetOnsetKey() => Settings.Secret("onsetKey") ?? Shipped.onsetKey;

    public static string GetGlobalKey() => Settings.Secret("key") ?? Shipped.key;

    public static string GetGKey() => Settings.Secret("gKey") ?? Shipped.gKey;
}

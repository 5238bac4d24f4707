namespace Game.Charts;

/// <summary>The keys that ship with the game's own note files.</summary>
public sealed class GameKey
{
    public string key = "";
    /// <summary>The text from which the key of enciphered note files is made.</summary>
    public string midiKey = "";
    public string gKey = "";
    /// <summary>8 bytes in Base64 that go with <see cref="midiKey"/>.</summary>
    public string midiSalt = "";
    /// <summary>The Fernet key of onset-analysis files: 32 bytes in URL-safe Base64.</summary>
    public string onsetKey = "";
}

using Stage.Storage;

namespace Game.Core;

/// <summary>The saved-text encoding: the form of the game's own state files.</summary>
public static partial class FileUtilities
{
    /// <summary>Enciphers a text with the build's key (the setting "SecretKey"); without a key it stays plain.</summary>
    public static string EncodeData(string rawText) => Settings.Secret("SecretKey") is { } key ? Encryption.Encrypt(rawText, key) : rawText;

    /// <summary>The plain text. What was never encoded, or with another key, comes back as it is.</summary>
    public static string DecodeData(string encodeText) => Settings.Secret("SecretKey") is { } key ? Encryption.Decrypt(encodeText, key) : encodeText;
}

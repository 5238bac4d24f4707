/*
 * Writes objects as JSON files and reads them back, from saved files or shipped resources, with an
 * optional password. Both readers go through Read, which deciphers and parses the bytes and tells
 * a missing file from an unreadable one. Only an unreadable saved file is set aside; a shipped one
 * just gives null.
 */
using System.Text;
using System.Text.Json;
using Stage.Storage;

namespace Game.Core;

/// <summary>Records kept as JSON files.</summary>
public static partial class FileUtilities
{
    public static void SerializeObjectToFile<T>(T? data, string fileName, string? password = null, bool isAbsoluteFilePath = false)
    {
        // Null writes nothing, so a file already there keeps its content.
        if (data is not null)
            SaveFileWithPassword(JsonMapper.Write(data), fileName, password, isAbsoluteFilePath);
    }

    /// <summary>The record of a file; null, with the reason in the log, when there is none or it makes no sense.</summary>
    public static T? DeserializeObjectFromFile<T>(string fileName, string? password = null, bool isAbsolutePath = false) where T : class
    {
        var record = Read<T>(LoadFile(fileName, isAbsolutePath), fileName, password, out var isUnreadable);
        if (isUnreadable)
            SafeFile.SetAside(FullPath(fileName, isAbsolutePath));

        return record;
    }

    /// <summary>The record of a shipped file.</summary>
    public static T? DeserializeObjectFromResource<T>(string fileName, string? password = null) where T : class =>
        Read<T>(Resources.Bytes($"{resource}/{fileName}"), fileName, password, out _);

    public static void JsonSerialize<T>(T data, out string json) => json = JsonMapper.Write(data);

    public static JsonParseResult JsonDeserialize<T>(string json, out T? data)
    {
        // Only malformed JSON and unsupported types become a failed result; other exceptions reach
        // the caller.
        try
        {
            data = JsonMapper.Read<T>(json);
            return new JsonParseResult(true);
        }
        catch (Exception e) when (e is JsonException or NotSupportedException)
        {
            data = default;
            LogV2.LogError(e.Message);
            LogV2.Log("fail when try parse data, type: " + typeof(T).Name);
            return new JsonParseResult(false);
        }
    }

    private static T? Read<T>(byte[]? bytes, string fileName, string? password, out bool isUnreadable) where T : class
    {
        isUnreadable = false;
        if (bytes is null)
        {
            LogV2.Log(fileName + " not exist, returning null");
            return null;
        }

        var json = Encoding.UTF8.GetString(bytes);
        // Decrypt hands back its input when the key does not fit. Plain JSON therefore still loads
        // with a password given, while text under another key goes on to fail as JSON.
        if (!string.IsNullOrEmpty(password))
            json = Encryption.Decrypt(json, password);

        if (JsonDeserialize<T>(json, out var record).Succeeded)
            return record;

        // Set only after bytes were found and did not parse, so a missing file is never set aside.
        isUnreadable = true;
        LogV2.Log("Failed to de-serialize object for file " + fileName);
        return null;
    }
}

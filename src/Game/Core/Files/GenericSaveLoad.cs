using System.Text;
using System.Text.Json;
using Stage.Storage;

namespace Game.Core;

/// <summary>Keeps one record or one text a file, in the saved-text encoding.</summary>
public static class GenericSaveLoad
{
    public static void SaveObjectToFile<T>(T? data, string fileName)
    {
        if (data is not null)
            SaveTextToFile(JsonMapper.Write(data), fileName);
    }

    /// <summary>The record read back: a new one when the file is missing, null when it makes no sense.</summary>
    public static T? LoadObjectFromFile<T>(string fileName) where T : class, new()
    {
        if (GetStringFromFile(fileName) is not { Length: > 0 } text)
        {
            var made = new T();
            LogV2.Log(made + " not exist, create default");
            return made;
        }

        try
        {
            return JsonMapper.Read<T>(text);
        }
        catch (Exception e) when (e is JsonException or NotSupportedException)
        {
            LogV2.Log("Failed to de-serialize object for file " + fileName);
            SafeFile.SetAside(FileUtilities.GetWritablePath(fileName));
            return null;
        }
    }

    public static string GetStringFromObject<T>(T? data) => data is null ? "" : JsonMapper.Write(data);

    public static T? LoadObjectFromString<T>(string json)
    {
        try
        {
            return JsonMapper.Read<T>(json);
        }
        catch (Exception e) when (e is JsonException or NotSupportedException)
        {
            LogV2.Log("Failed to de-serialize object for file " + json);
            return default;
        }
    }

    /// <summary>False when there is no text, or when it could not be written.</summary>
    public static bool SaveTextToFile(string? data, string fileName) =>
        data is not null && FileUtilities.SaveFile(Encoding.UTF8.GetBytes(FileUtilities.EncodeData(data)), fileName) is not null;

    /// <summary>The file's plain text; empty when it is missing.</summary>
    public static string GetStringFromFile(string fileName) =>
        FileUtilities.LoadFile(fileName) is { Length: > 0 } bytes ? FileUtilities.DecodeData(Encoding.UTF8.GetString(bytes)) : "";

    /// <summary>The text of a file that holds a JSON string; empty when it is missing or holds something else.</summary>
    public static string LoadTextFromFile(string fileName)
    {
        if (GetStringFromFile(fileName) is not { Length: > 0 } text)
            return "";

        try
        {
            return JsonMapper.Read<string>(text) ?? "";
        }
        catch (JsonException)
        {
            LogV2.Log("Failed to de-serialize object for file " + fileName);
            return "";
        }
    }
}

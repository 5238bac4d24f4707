using System.Text.Json;

namespace Game.Services;

/// <summary>Reads and writes the kit's records, each in a file named after its type.</summary>
public static class JsonFileExtension
{
    /// <summary>Puts what the file holds into the record; what it lacks stays as it is. A broken file changes nothing and is kept aside.</summary>
    public static T LoadJsonFromFile<T>(this T? instance) where T : class, IJsonFile, new()
    {
        instance ??= new T();
        var text = GDKFileUtils.Load(typeof(T).Name);
        if (text.Length == 0)
            return instance;
        try
        {
            using var json = JsonDocument.Parse(text);
            // All or nothing: a value that makes no sense must not leave half a record.
            List<(Action<object, object?> Set, object? Value)> found = [];
            foreach (var field in JsonMapper.Options.GetTypeInfo(typeof(T)).Properties)
            {
                if (field.Set != null && json.RootElement.TryGetProperty(field.Name, out var value))
                    found.Add((field.Set, value.Deserialize(field.PropertyType, JsonMapper.Options)));
            }
            foreach (var (set, value) in found)
                set(instance, value);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            GDKDebug.LogError("[GDKFileUtils] JSON load error: " + e.Message);
            Stage.Storage.SafeFile.SetAside(GDKFileUtils.GetPath(typeof(T).Name)!);
        }
        return instance;
    }

    public static void SaveJsonToFile<T>(this T? instance, bool immediately = false) where T : class, IJsonFile
    {
        if (instance == null)
            return;
        try
        {
            GDKFileUtils.Save(typeof(T).Name, JsonMapper.Write(instance), immediately);
        }
        catch (Exception e) when (e is JsonException or NotSupportedException or IOException or UnauthorizedAccessException)
        {
            GDKDebug.LogError("[GDKFileUtils] JSON save error: " + e.Message);
        }
    }
}

namespace Game.Core;

/// <summary>JSON whose list sits under the single key "items", as some services send and expect it.</summary>
public static class JsonHelper
{
    private const string wrapperStart = "{\"items\":";

    /// <summary>Reads a list, wrapped or bare.</summary>
    public static T[] FromJsonToArray<T>(string json)
    {
        if (!json.StartsWith(wrapperStart, StringComparison.Ordinal))
            json = wrapperStart + json + "}";

        return JsonMapper.Read<Wrapper<T>>(json)?.items ?? [];
    }

    public static T? FromJsonToObject<T>(string json) => JsonMapper.Read<T>(json);

    public static string ToJson<T>(T[] array) => JsonMapper.Write(new Wrapper<T> { items = array });

    public static string ToJson<T>(T obj) => JsonMapper.Write(obj);

    private sealed class Wrapper<T>
    {
        public T[] items = [];
    }
}

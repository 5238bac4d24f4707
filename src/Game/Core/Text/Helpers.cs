namespace Game.Core;

/// <summary>Small things that several subsystems share: callbacks that may be missing, shuffling, names of cached files.</summary>
public static class Helpers
{
    public static void Callback(Action? action) => action?.Invoke();

    public static void CallbackWithValue<T>(Action<T>? action, T value) => action?.Invoke(value);

    public static void CallbackWithValue<T1, T2>(Action<T1, T2>? action, T1 first, T2 second) => action?.Invoke(first, second);

    public static void CallbackWithValue<T1, T2, T3>(Action<T1, T2, T3>? action, T1 first, T2 second, T3 third) => action?.Invoke(first, second, third);

    public static void CallbackWithValue<T1, T2, T3, T4>(Action<T1, T2, T3, T4>? action, T1 first, T2 second, T3 third, T4 fourth) =>
        action?.Invoke(first, second, third, fourth);

    public static void Shuffle<T>(IList<T> list)
    {
        for (var n = list.Count; n > 1;)
        {
            var k = Random.Shared.Next(n--);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    /// <summary>The member with exactly that name; the default for an empty or unknown one.</summary>
    public static T StringToEnum<T>(string? strEnumValue, T defaultValue) where T : struct, Enum
    {
        if (string.IsNullOrEmpty(strEnumValue))
            return defaultValue;

        // TryParse alone also takes numbers.
        if (Enum.IsDefined(typeof(T), strEnumValue))
            return Enum.Parse<T>(strEnumValue);

        LogV2.Log(strEnumValue + " undefined");
        return defaultValue;
    }

    public static HashSet<T> ToHashSet<T>(IEnumerable<T>? source) => source is null ? [] : [.. source];

    /// <summary>The name under which a download is kept: the last part of its address, and the version when there is one.</summary>
    public static string GetFileNameInUrl(string url, string? version = null)
    {
        var name = url[(url.LastIndexOf('/') + 1)..]
            .Replace(".txt", "", StringComparison.Ordinal)
            .Replace('?', '_').Replace('=', '_').Replace('&', '_');
        return string.IsNullOrEmpty(version) ? name : $"{name}_{version}";
    }

    public static string? ValidatePath(string? path) =>
        string.IsNullOrEmpty(path) ? path : path.Replace("\"", "").Replace(",", "").Replace("%", "").Trim(' ');

    /// <summary>
    /// An address can announce that a packed form stands in for the named file: list.txt?type=zip is read from list.zip.
    /// The game's own addresses name no host.
    /// </summary>
    public static string ProcessURL(string url, out string compressType)
    {
        if (!new Uri(url, UriKind.RelativeOrAbsolute).ParseQueryString().TryGetValue("type", out var type))
        {
            compressType = "";
            return url;
        }

        compressType = type;
        var end = url.LastIndexOf('.');
        return $"{url[..(end < 0 ? url.IndexOf('?') : end)]}.{type}";
    }

    /// <summary>A whole number from the address's query; -1 when it has none of that name.</summary>
    public static int GetParamValueInUrl(string url, string param)
    {
        try
        {
            return int.Parse(new Uri(url, UriKind.RelativeOrAbsolute).ParseQueryString()[param]);
        }
        catch (Exception e) when (e is UriFormatException or KeyNotFoundException or FormatException or OverflowException or ArgumentException)
        {
            LogV2.LogWarning(e.Message);
            return -1;
        }
    }
}

using System.Text.Json;

namespace Stage.Storage;

/// <summary>
/// What whoever runs the program decides: hosts, keys, switches. An environment variable (see <see cref="AppFolders.FromEnvironment"/>) comes first,
/// then settings.json in the data folder, then settings.json beside the program.
/// </summary>
public static class Settings
{
    private static Lazy<Dictionary<string, string>> values = new(Read);

    /// <summary>The setting's text; null when nobody set it.</summary>
    public static string? Get(string name) => AppFolders.FromEnvironment(name) ?? values.Value.GetValueOrDefault(name);

    public static string Get(string name, string defaultValue) => Get(name) ?? defaultValue;

    /// <summary>A key, password or token: like <see cref="Get(string)"/>, and its value never shows in the log.</summary>
    public static string? Secret(string name)
    {
        var value = Get(name);
        if (value is not null)
            Log.Hide(value);

        return value;
    }

    private static Dictionary<string, string> Read()
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var folder in (string[])[AppContext.BaseDirectory, AppFolders.Data])
        {
            var file = Path.Combine(folder, "settings.json");
            if (SafeFile.Read(file) is not { } bytes)
                continue;

            try
            {
                using var json = JsonDocument.Parse(bytes, new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
                foreach (var entry in json.RootElement.EnumerateObject())
                    found[entry.Name] = entry.Value.ToString();
            }
            catch (Exception e) when (e is JsonException or InvalidOperationException)
            {
                // The message of a parse error names a position, never the content.
                Log.Exception("settings", e, $"Reading {file}");
            }
        }

        return found;
    }
}

using System.Text.Json;

namespace Stage.Storage;

/// <summary>A set of named values in one JSON file, grouped by kind, and the writer that keeps the file up to date.</summary>
internal sealed class PreferenceFile
{
    private static readonly TimeSpan writeInterval = TimeSpan.FromSeconds(1);
    private static readonly JsonSerializerOptions format = new()
    {
        IncludeFields = true,
        NumberHandling = System.Text.Json.Serialization.JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private readonly Func<string> path;
    private readonly Lock gate = new();
    private readonly Lock writing = new();
    private readonly Timer timer;
    private Dictionary<string, object>? values;
    private bool changed;
    private bool hasFailed;

    public PreferenceFile(Func<string> path)
    {
        this.path = path;
        timer = new Timer(_ => Flush());
    }

    public bool Has(string key)
    {
        lock (gate)
            return Values.ContainsKey(key);
    }

    public T Get<T>(string key, T defaultValue) where T : notnull
    {
        lock (gate)
            return Values.TryGetValue(key, out var value) && value is T wanted ? wanted : defaultValue;
    }

    public void Set<T>(string key, T value) where T : notnull
    {
        lock (gate)
        {
            if (Values.TryGetValue(key, out var old) && old is T same && EqualityComparer<T>.Default.Equals(same, value))
                return;

            Values[key] = value;
            Changed();
        }
    }

    public void Delete(string key)
    {
        lock (gate)
        {
            if (Values.Remove(key))
                Changed();
        }
    }

    public void DeleteAll()
    {
        lock (gate)
        {
            Values.Clear();
            Changed();
        }
    }

    public void Reload()
    {
        Flush();
        lock (gate)
            values = null;
    }

    public void Flush()
    {
        // Held for the whole write, so that a later state never loses the race against an earlier one.
        lock (writing)
        {
            Content content;
            lock (gate)
            {
                if (!changed)
                    return;

                changed = false;
                content = Content.From(Values);
            }

            try
            {
                SafeFile.Write(path(), JsonSerializer.SerializeToUtf8Bytes(content, format), waitForDisk: true);
                hasFailed = false;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // The next try comes in a second, and the one after: once is enough to be told.
                if (!hasFailed)
                    Log.Exception("storage", e, "Saving the preferences");
                hasFailed = true;
                lock (gate)
                    Changed();
            }
        }
    }

    public void FlushAside()
    {
        lock (gate)
        {
            if (changed)
                timer.Change(TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        }
    }

    private Dictionary<string, object> Values => values ??= Read();

    private void Changed()
    {
        if (changed)
            return;

        changed = true;
        timer.Change(writeInterval, Timeout.InfiniteTimeSpan);
    }

    private Dictionary<string, object> Read() => SafeFile.ReadOrEarlier(path(), Understand, out _) ?? [];

    private static Dictionary<string, object>? Understand(byte[] bytes)
    {
        try
        {
            return JsonSerializer.Deserialize<Content>(bytes, format)?.ToValues();
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The file's form: a map for each kind, since JSON alone cannot tell 1 from 1.0.</summary>
    private sealed class Content
    {
        public Dictionary<string, int>? whole = [];
        public Dictionary<string, float>? real = [];
        public Dictionary<string, string?>? text = [];

        public static Content From(Dictionary<string, object> values)
        {
            var content = new Content();
            foreach (var (key, value) in values)
            {
                if (value is int whole)
                    content.whole![key] = whole;
                else if (value is float real)
                    content.real![key] = real;
                else
                    content.text![key] = (string)value;
            }

            return content;
        }

        /// <summary>Null when a kind is missing that is always written: something has damaged the file.</summary>
        public Dictionary<string, object>? ToValues()
        {
            if (whole == null || real == null || text == null)
                return null;

            var values = new Dictionary<string, object>();
            foreach (var (key, value) in whole)
                values[key] = value;
            foreach (var (key, value) in real)
                values[key] = value;
            foreach (var (key, value) in text)
                values[key] = value ?? "";
            return values;
        }
    }
}

using Stage.Drawing;

namespace Game.DevTools;

/// <summary>Entries of the category log for a viewer: each category has a colour and a bit, and those whose bits are set are shown and counted.</summary>
public sealed partial class LoggerData
{
    /// <summary>The mask that shows all categories.</summary>
    public const int Everything = -1;

    private const int LOG_TYPE_COUNT = 5, BitsOfMask = 32;

    private static readonly Tint[] Colors =
    [
        new(0.196f, 0.804f, 0.196f), new(0, 1, 1), new(1, 0, 1), new(1, 0.75f, 0.8f), new(0, 1, 0),
        new(1, 0.41f, 0.71f), new(1, 235 / 255f, 4 / 255f), new(1, 0.4f, 0), new(1, 0.647f, 0), new(1, 0.08f, 0.71f),
    ];

    private readonly List<LogMessage> messages = [], masked = [];
    private readonly Dictionary<string, int> categoryMask = [];
    private readonly Dictionary<string, Tint> categoryColors = [];
    private readonly int[] logCount = new int[LOG_TYPE_COUNT];
    private int mask = Everything, colorIndex;

    /// <summary>The bits of the categories that are shown.</summary>
    public int CurrentCategoryMask
    {
        get => mask;
        set
        {
            mask = value;
            masked.Clear();
            Array.Clear(logCount);
            messages.ForEach(Show);
        }
    }

    /// <summary>How many are shown, by level.</summary>
    public IReadOnlyList<int> LogCounter => logCount;

    public IReadOnlyList<LogMessage> GetLogMessages() => messages;

    public IReadOnlyList<LogMessage> GetMaskedLogMessages() => masked;

    public IEnumerable<string> GetCategoryNames() => categoryMask.Keys;

    /// <summary>Its bit in the mask; from the 33rd category on they share.</summary>
    public int GetCategoryBit(string name) => categoryMask.GetValueOrDefault(name);

    public Tint GetCategoryColor(string name) => categoryColors.GetValueOrDefault(name, Tint.Black);

    public void SetCategoryColor(string name, Tint colour) => categoryColors[name] = colour;

    public bool IsMasked(LogMessage message) => categoryMask.TryGetValue(message.CategoryName, out var bit) && (mask == Everything || (mask & bit) != 0);

    public void Log(LogMessage message)
    {
        messages.Add(message);
        var name = message.CategoryName;
        if (!categoryColors.ContainsKey(name)) categoryColors[name] = name == nameof(LogCat.EngineConsole) ? Tint.White : Colors[colorIndex++ % Colors.Length];
        categoryMask.TryAdd(name, 1 << categoryMask.Count % BitsOfMask);
        Show(message);
    }

    /// <summary>Categories keep their colours.</summary>
    public void Clear()
    {
        messages.Clear();
        masked.Clear();
        Array.Clear(logCount);
        colorIndex = 0;
    }

    private void Show(LogMessage message)
    {
        if (!IsMasked(message)) return;
        masked.Add(message);
        logCount[(int)message.LogType]++;
    }
}

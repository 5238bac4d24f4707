using System.Text.Json;

namespace Game.DevTools;

// The entries as a file that testers hand on. What is shown of them is not kept.
public sealed partial class LoggerData
{
    public string Save() => JsonSerializer.Serialize(new Saved(messages, [.. categoryColors.Select(static it => new LogCategory(it.Key, it.Value))]));

    /// <summary>Takes what was saved in place of its own entries. A text that holds nothing of the kind changes nothing.</summary>
    public bool Load(string text)
    {
        Saved? saved = null;
        try
        {
            saved = JsonSerializer.Deserialize<Saved>(text);
        }
        catch (JsonException e)
        {
            LogV2.LogError("No category log: " + e.Message);
        }
        if (saved is not { LogMessages: not null, LogCategorys: not null }) return false;
        Clear();
        categoryMask.Clear();
        categoryColors.Clear();
        foreach (var category in saved.LogCategorys) SetCategoryColor(category.Name, category.Color);
        saved.LogMessages.ForEach(Log);
        return true;
    }

    private sealed record Saved(List<LogMessage> LogMessages, List<LogCategory> LogCategorys);
}

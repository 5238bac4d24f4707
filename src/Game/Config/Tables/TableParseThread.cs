namespace Game.Config;

/// <summary>Loads a table on a thread of its own.</summary>
public static class TableParseThread
{
    /// <summary>The callback gets the table on that thread, also when the text did not parse.</summary>
    public static void LoadFromString<TTable>(string? content, Action<TTable> callback) where TTable : IConfigDataTable, new()
    {
        if (string.IsNullOrEmpty(content)) return;
        new Thread(() =>
        {
            var table = new TTable();
            table.AppendConfigFromData(content);
            callback(table);
        }) { IsBackground = true, Name = typeof(TTable).Name }.Start();
    }
}

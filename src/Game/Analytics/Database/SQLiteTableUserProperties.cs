namespace Game.Analytics;

/// <summary>What is known of the player, by name.</summary>
public sealed class SQLiteTableUserProperties : SQLiteService
{
    public const string TABLE_NAME = "UserProps";

    /// <summary>Writes the value soon, in the place of the one before.</summary>
    public static void InsertOrUpdateIfExist(string key, string value) => SQLiteDBActionCoroutine.Instance.Enqueue(new UserPropertiesDBAction(key, value));

    public void InsertOrReplace(string key, string value)
    {
        ExecuteNonQuery("CREATE TABLE IF NOT EXISTS UserProps (id INTEGER PRIMARY KEY, key TEXT, value TEXT)");
        ExecuteNonQuery("INSERT OR REPLACE INTO UserProps (id, key, value) VALUES ((SELECT id FROM UserProps WHERE key = $1), $1, $2)", key, value);
    }

    private sealed record UserPropertiesDBAction(string Key, string Value) : DBAction
    {
        public void DoAction() => new SQLiteTableUserProperties().InsertOrReplace(Key, Value);
    }
}

namespace Game.Config;

/// <summary>From which size on the event database is cleaned.</summary>
public class SQLiteDBCleanConfig
{
    public int sizeExceedKB;
    public string handleQuery = "";
}

namespace Game.Analytics;

/// <summary>The notifications that were scheduled, each known by its id and the time at which it is due.</summary>
public sealed class SQLiteTableLocalNotification : SQLiteService
{
    public const string TABLE_NAME = "LocalNotification";

    /// <summary>Writes it soon, in the place of the same notification for the same time.</summary>
    public static void InsertOrUpdateIfExist(LocalNotificationEntity entity) =>
        SQLiteDBActionCoroutine.Instance.Enqueue(new LocalNotificationDBAction(entity));

    /// <summary>Those whose outcome is still to be reported.</summary>
    public static List<LocalNotificationEntity> GetAllUnloggedNotification()
    {
        var found = new SQLiteTableLocalNotification { IsReadOnly = true }.ExecuteQuery("SELECT * FROM LocalNotification WHERE eventLogged = FALSE");
        return [.. found.rows.Select((_, row) => new LocalNotificationEntity(found.GetValueInRow(row, 1), found.GetIntValueInRow(row, 2),
            found.GetLongValueInRow(row, 3), found.GetLongValueInRow(row, 4), found.GetLongValueInRow(row, 5), found.GetBoolValueInRow(row, 6)))];
    }

    public void CheckCreateTable() => ExecuteNonQuery("""
        CREATE TABLE IF NOT EXISTS LocalNotification (id INTEGER PRIMARY KEY, notificationId TEXT, clonedId INTEGER,
            expectedShowTimeUnix INTEGER, scheduleTimeUnix INTEGER, receiveTimeUnix INTEGER, eventLogged BOOLEAN)
        """);

    public void InsertOrReplace(LocalNotificationEntity entity)
    {
        CheckCreateTable();
        ExecuteNonQuery("""
            INSERT OR REPLACE INTO LocalNotification (id, notificationId, clonedId, expectedShowTimeUnix, scheduleTimeUnix, receiveTimeUnix, eventLogged)
            VALUES ((SELECT id FROM LocalNotification WHERE notificationId = $1 AND expectedShowTimeUnix = $3), $1, $2, $3, $4, $5, $6)
            """, entity.notificationId, entity.clonedId, entity.expectedShowTimeUnix, entity.scheduleTimeUnix, entity.receiveTimeUnix, entity.eventLogged);
    }

    private sealed record LocalNotificationDBAction(LocalNotificationEntity localNotifEntity) : DBAction
    {
        public void DoAction() => new SQLiteTableLocalNotification().InsertOrReplace(localNotifEntity);
    }
}

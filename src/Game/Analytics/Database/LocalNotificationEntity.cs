namespace Game.Analytics;

/// <summary>A notification that was scheduled on this device. Times are in milliseconds since 1970.</summary>
public sealed class LocalNotificationEntity
{
    public string notificationId = "";

    /// <summary>The number of this one among those with the same id.</summary>
    public int clonedId;
    public long expectedShowTimeUnix;
    public long scheduleTimeUnix;

    /// <summary>0 while it was not received.</summary>
    public long receiveTimeUnix;

    /// <summary>What became of it has been reported.</summary>
    public bool eventLogged;

    public LocalNotificationEntity()
    {
    }

    public LocalNotificationEntity(string notificationId, int clonedId, long expectedShowTimeUnix, long scheduleTimeUnix, long receiveTimeUnix, bool eventLogged) =>
        (this.notificationId, this.clonedId, this.expectedShowTimeUnix, this.scheduleTimeUnix, this.receiveTimeUnix, this.eventLogged) =
        (notificationId, clonedId, expectedShowTimeUnix, scheduleTimeUnix, receiveTimeUnix, eventLogged);
}

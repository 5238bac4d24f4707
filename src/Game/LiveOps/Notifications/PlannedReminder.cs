namespace Game.LiveOps;

/// <summary>A reminder and the moment at which it falls due, by the player's clock.</summary>
public class PlannedReminder
{
    public DateTime time;
    public ZelNotificationData reminder = new();
}

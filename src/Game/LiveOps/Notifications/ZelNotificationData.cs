namespace Game.LiveOps;

/// <summary>A reminder as its file has it: what it says, when it comes, for whom, and what a tap does.</summary>
public class ZelNotificationData
{
    public string notification_id = "";

    /// <summary>Each showing has its own.</summary>
    public int id = int.MinValue;

    /// <summary>Keys of the table of texts, or plain texts.</summary>
    public string title = "", content = "";

    public string extra_info = "", url_image = "", url_image_logo = "", sound = "";
    public string fireTimeStr = "", startTimeStr = "", endTimeStr = "";

    /// <summary>An action document.</summary>
    public string action_data = "";

    /// <summary>Days from one showing to the next, at least.</summary>
    public int limitPerNDays;

    /// <summary>All times are the player's own clock; otherwise they are moments, wherever he is.</summary>
    public bool isRecipientTimeZone;

    /// <summary>"one_time", "recurring" or "weekdays".</summary>
    public string type = "one_time";

    public string conditionBegin = "", conditionEnd = "";
    public bool requirePassTutorial;

    /// <summary>When this showing is due, by the player's clock. Without it there is none.</summary>
    public DateTime? fireTime { get; private set; }

    /// <summary>One showing of the campaign.</summary>
    public ZelNotificationData At(DateTime? time, int number)
    {
        var copy = (ZelNotificationData)MemberwiseClone();
        (copy.id, copy.fireTime) = (number, time);
        return copy;
    }
}

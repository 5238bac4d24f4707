namespace Game.LiveOps;

/// <summary>A pop-up campaign as its file has it: what it says, when and how often, and what its buttons do.</summary>
public class IngamePopup
{
    public string popupId = "";

    /// <summary>Keys of the table of texts, or plain texts.</summary>
    public string title = "", content = "", buttonConfirmText = "";

    /// <summary>A shipped picture or an address.</summary>
    public string backgroundImageUrl = "";

    /// <summary>Higher ones come first.</summary>
    public int priority;

    public int limitPerDay;
    public bool showCloseButton, showConfirmButton;

    /// <summary>Action documents.</summary>
    public string onClose = "", onConfirm = "";

    public string dateTimeBegin = "", dateTimeEnd = "";

    /// <summary>The times are the player's own clock; otherwise they are universal.</summary>
    public bool isRecipientTimeZone;

    public bool requirePassTutorial;

    public bool IsInTime(DateTimeOffset now, TimeZoneInfo zone)
    {
        var (begin, end) = (NotificationTimes.Read(dateTimeBegin, Zone(zone)), NotificationTimes.Read(dateTimeEnd, Zone(zone)));
        return !(now < begin) && (end == null || end <= begin || now < end);
    }

    private TimeZoneInfo Zone(TimeZoneInfo zone) => isRecipientTimeZone ? zone : TimeZoneInfo.Utc;
}

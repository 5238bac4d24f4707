namespace Game.Services;

/// <summary>An event that goes out only at certain counts.</summary>
public sealed class EventConfig
{
    public List<int>? listCount;

    /// <summary>The counts are those of this run.</summary>
    public bool withinSession;
    public bool appendCountToEventName;
    public string numberFormat = "";
}

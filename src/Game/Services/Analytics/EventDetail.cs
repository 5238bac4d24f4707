namespace Game.Services;

/// <summary>How often an event was sent.</summary>
public sealed class EventDetail
{
    public string eventName = "";
    public int totalCount;

    /// <summary>In this run.</summary>
    public int countInSession { get; internal set; }
}

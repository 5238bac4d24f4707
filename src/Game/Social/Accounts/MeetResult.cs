namespace Game.Social;

/// <summary>How a server received the player.</summary>
public enum MeetResult
{
    Met,

    /// <summary>It has no such account.</summary>
    Unknown,

    /// <summary>It did not answer, or not in time.</summary>
    Failed,
}

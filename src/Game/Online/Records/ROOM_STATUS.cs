namespace Game.Online;

/// <summary>Where a battle room stands.</summary>
public enum ROOM_STATUS
{
    OPEN = 1,

    /// <summary>Its players load the song.</summary>
    WAIT_SYNC = 2,
    RUNNING = 3,
    FINISH = 4,
    CLOSED = 5,
}

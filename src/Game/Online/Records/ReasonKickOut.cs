namespace Game.Online;

/// <summary>Why the battle server has put a player out of the room.</summary>
public enum ReasonKickOut
{
    OwnerKicked = 1,
    TimeOutReady = 2,
    RoomClosed = 3,
    TimeOutSyncScore = 4,
}

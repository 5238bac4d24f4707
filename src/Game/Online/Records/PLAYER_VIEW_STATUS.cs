namespace Game.Online;

/// <summary>Where a player of a battle stands.</summary>
public enum PLAYER_VIEW_STATUS
{
    WAIT = 0,
    RUNNING = 1,
    DIE = 2,
    OUT_ROOM = 3,
}

namespace Game.Online;

/// <summary>What the battle server tells by itself.</summary>
public enum MessageTypeFromServer
{
    Unknow = 0,
    OnRoomInfoStatus = 1,
    OnRoomChat = 2,
    OnPlayerWasKicked = 3,
    OnRoomMove2GamePlay = 4,
    OnRoomChangedMode = 5,
    OnRoomUpdateSongInfo = 6,
    OnRoomSyncStatus = 7,
    OnRoomReadyToPlay = 8,
    OnRoomSyncBehavior = 9,
    OnRoomErrorToPlay = 10,
    OnRoomFinish = 11,
    OnServerMaintain = 12,
    OnRoomResetSong = 13,
    OnReported = 14,
    OnRoomEmo = 15,
}

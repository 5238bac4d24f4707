namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Carries what the server tells on its own account.</summary>
public sealed class GeneralEmitFromServer : RoomMessage<GeneralEmitFromServer>
{
    public const int AnRoomJoinStatusFieldNumber = 1, AnRoomMoveToGplayFieldNumber = 2, AnRoomErrorToPlayFieldNumber = 4,
        AnRoomSyncStatusFieldNumber = 3, AnRoomReadyToPlayFieldNumber = 5, AnRoomFinishFieldNumber = 6,
        AnSyncBehaviorRoomFieldNumber = 7, AnSyncRoomChatFieldNumber = 8, AnKickoutFieldNumber = 9,
        AnPickedTournamentFieldNumber = 10, AnSetAutoModeFieldNumber = 11, AnUpdateRoomInfoFieldNumber = 12;

    public ANNOUCERoomJoinStatus? AnRoomJoinStatus { get; set; }
    public ANNOUCERoomMoveToGameplay? AnRoomMoveToGplay { get; set; }
    public ANNOUCERoomErrorToPlay? AnRoomErrorToPlay { get; set; }
    public ANNOUCERoomSyncStatus? AnRoomSyncStatus { get; set; }
    public ANNOUCERoomReadyToPlay? AnRoomReadyToPlay { get; set; }
    public ANNOUCERoomFinish? AnRoomFinish { get; set; }
    public ANNOUCESyncBehaviorToRoom? AnSyncBehaviorRoom { get; set; }
    public ANNOUCERoomChat? AnSyncRoomChat { get; set; }
    public ANNOUCEKickout? AnKickout { get; set; }
    public ANNOUCEPickedTournament? AnPickedTournament { get; set; }
    public ANNOUCESetAutoMode? AnSetAutoMode { get; set; }
    public ANNOUCEUpdateRoomInfo? AnUpdateRoomInfo { get; set; }
}

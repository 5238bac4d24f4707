namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Carries any number of requests to the server; a slot that holds an empty request still counts.</summary>
public sealed class GeneralRequest : RoomMessage<GeneralRequest>
{
    public const int TypeFieldNumber = 1, RqLoginFieldNumber = 2, RqPlayerJoinRoomFieldNumber = 3,
        RqPlayerLeaveRoomFieldNumber = 4, RqPlaRdSyncToPlayFieldNumber = 5, RqChangeRoomToPlayFieldNumber = 6,
        RqBroadcastBehaviorFieldNumber = 7, RqChatInRoomFieldNumber = 8, RqPingFieldNumber = 9, IsMasterFieldNumber = 10,
        IsMaintainFieldNumber = 11, RqCreateRoomFieldNumber = 12, RqPlayerJoinCustomFieldNumber = 13,
        RqPlayerJoinTournamentFieldNumber = 14, RqAutoModeFieldNumber = 15, RqPlayerChooseSongFieldNumber = 16,
        RqKickOutFieldNumber = 101, RqAvailableRoomFieldNumber = 102, RqRoomInfoFieldNumber = 103;

    public int Type { get; set; }
    public REQUESTLogin? RqLogin { get; set; }
    public REQUESTPlayerJoinRoom? RqPlayerJoinRoom { get; set; }
    public REQUESTPlayerLeaveRoom? RqPlayerLeaveRoom { get; set; }
    public REQUESTPlayerReadySyncToPlay? RqPlaRdSyncToPlay { get; set; }
    public REQUESTChangeRoomToGameplay? RqChangeRoomToPlay { get; set; }
    public REQUESTBroadcastBehavior? RqBroadcastBehavior { get; set; }
    public REQUESTChatInRoom? RqChatInRoom { get; set; }
    public REQUESTPing? RqPing { get; set; }
    public bool IsMaster { get; set; }
    public bool IsMaintain { get; set; }
    public REQUESTPlayerCreateRoom? RqCreateRoom { get; set; }
    public REQUESTPlayerJoinCustom? RqPlayerJoinCustom { get; set; }
    public REQUESTPlayerJoinTournament? RqPlayerJoinTournament { get; set; }
    public REQUESTAutoMode? RqAutoMode { get; set; }
    public REQUESTPlayerChooseSong? RqPlayerChooseSong { get; set; }
    public REQUESTPlayerKickout? RqKickOut { get; set; }
    public REQUESTAllAvailableRoom? RqAvailableRoom { get; set; }
    public REQUESTRoomInfo? RqRoomInfo { get; set; }
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Carries the answers to a request, and how it went.</summary>
public sealed class GeneralResponse : RoomMessage<GeneralResponse>
{
    public const int ResultCodeFieldNumber = 1, TimeServerFieldNumber = 2, ExtraFieldNumber = 3, RsLoginFieldNumber = 4,
        RsPlayerJoinRoomFieldNumber = 5, RsPlayerLeaveRoomFieldNumber = 6, RsPlaRdSyncToPlayFieldNumber = 7,
        RsChangeRoomToPlayFieldNumber = 8, RsBroadcastBehaviorFieldNumber = 9, RsChatInRoomFieldNumber = 10,
        RsPingFieldNumber = 11, RsCreateRoomFieldNumber = 12, RsJoinCustomFieldNumber = 13, RsKickOutFieldNumber = 101,
        RsAvailableRoomFieldNumber = 102, RsRoomInfoFieldNumber = 103, RsPlayerJoinTournamentFieldNumber = 14;

    public int ResultCode { get; set; }
    public long TimeServer { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
    public RESPONSELogin? RsLogin { get; set; }
    public RESPONSEPlayerJoinRoom? RsPlayerJoinRoom { get; set; }
    public RESPONSEPlayerLeaveRoom? RsPlayerLeaveRoom { get; set; }
    public RESPONSEPlayerReadySyncToPlay? RsPlaRdSyncToPlay { get; set; }
    public RESPONSEChangeRoomToGameplay? RsChangeRoomToPlay { get; set; }
    public RESPONSEBroadcastBehavior? RsBroadcastBehavior { get; set; }
    public RESPONSEChatInRoom? RsChatInRoom { get; set; }
    public RESPONSEPing? RsPing { get; set; }
    public RESPONSEPlayerCreateRoom? RsCreateRoom { get; set; }
    public RESPONSEPlayerJoinCustom? RsJoinCustom { get; set; }
    public RESPONSEPlayerKickout? RsKickOut { get; set; }
    public RESPONSEAllAvailableRoom? RsAvailableRoom { get; set; }
    public RESPONSERoomInfo? RsRoomInfo { get; set; }
    public RESPONSEPlayerJoinTournament? RsPlayerJoinTournament { get; set; }
}

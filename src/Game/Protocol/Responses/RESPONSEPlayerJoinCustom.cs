namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The room that was joined by its number.</summary>
public sealed class RESPONSEPlayerJoinCustom : RoomMessage<RESPONSEPlayerJoinCustom>
{
    public const int RoomFieldNumber = 1, ExtraFieldNumber = 2, ResultCodeFieldNumber = 3, TimeServerFieldNumber = 4,
        RoomIdFieldNumber = 10;

    public DataRoomInfor? Room { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
    public int ResultCode { get; set; }
    public long TimeServer { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

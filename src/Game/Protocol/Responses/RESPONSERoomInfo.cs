namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The room that was asked for.</summary>
public sealed class RESPONSERoomInfo : RoomMessage<RESPONSERoomInfo>
{
    public const int RoomFieldNumber = 1, ExtraFieldNumber = 2, ResultCodeFieldNumber = 3, TimeServerFieldNumber = 4;

    public DataRoomInfor? Room { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
    public int ResultCode { get; set; }
    public long TimeServer { get; set; }
}

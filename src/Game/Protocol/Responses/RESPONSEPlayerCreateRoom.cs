namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The new room.</summary>
public sealed class RESPONSEPlayerCreateRoom : RoomMessage<RESPONSEPlayerCreateRoom>
{
    public const int RoomFieldNumber = 1, ResultCodeFieldNumber = 2, ExtraFieldNumber = 3;

    public DataRoomInfor? Room { get; set; }
    public int ResultCode { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
}

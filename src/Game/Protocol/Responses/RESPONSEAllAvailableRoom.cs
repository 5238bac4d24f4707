using Google.Protobuf.Collections;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>All open rooms, in their order.</summary>
public sealed class RESPONSEAllAvailableRoom : RoomMessage<RESPONSEAllAvailableRoom>
{
    public const int ExtraFieldNumber = 1, ListRoomFieldNumber = 2, ResultCodeFieldNumber = 3, TimeServerFieldNumber = 4;

    public string Extra { get; set => field = Given(value); } = "";
    public RepeatedField<DataRoomInfor> ListRoom { get; } = [];
    public int ResultCode { get; set; }
    public long TimeServer { get; set; }
}

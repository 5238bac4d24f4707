namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The room that was joined.</summary>
public sealed class RESPONSEPlayerJoinRoom : RoomMessage<RESPONSEPlayerJoinRoom>
{
    public const int RoomFieldNumber = 1;

    public DataRoomInfor? Room { get; set; }
}

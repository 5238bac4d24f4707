namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Asks for one room.</summary>
public sealed class REQUESTRoomInfo : RoomMessage<REQUESTRoomInfo>
{
    public const int RoomIdFieldNumber = 1;

    public string RoomId { get; set => field = Given(value); } = "";
}

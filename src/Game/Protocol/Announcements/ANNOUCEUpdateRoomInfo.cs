namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Something about the room has changed.</summary>
public sealed class ANNOUCEUpdateRoomInfo : RoomMessage<ANNOUCEUpdateRoomInfo>
{
    public const int ExtraFieldNumber = 1, RoomFieldNumber = 2, TypeFieldNumber = 3, ResultCodeFieldNumber = 4,
        RoomIdFieldNumber = 5;

    public string Extra { get; set => field = Given(value); } = "";
    public DataRoomInfor? Room { get; set; }
    public int Type { get; set; }
    public int ResultCode { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Someone joined the room, or could not.</summary>
public sealed class ANNOUCERoomJoinStatus : RoomMessage<ANNOUCERoomJoinStatus>
{
    public const int ExtraFieldNumber = 1, RoomFieldNumber = 2, TypeFieldNumber = 3, ResultCodeFieldNumber = 4,
        RoomIdFieldNumber = 10;

    public string Extra { get; set => field = Given(value); } = "";
    public DataRoomInfor? Room { get; set; }
    public int Type { get; set; }
    public int ResultCode { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The room starts by itself, or no longer.</summary>
public sealed class ANNOUCESetAutoMode : RoomMessage<ANNOUCESetAutoMode>
{
    public const int ExtraFieldNumber = 1, RoomFieldNumber = 2, TypeFieldNumber = 3, ResultCodeFieldNumber = 4,
        RoomIdFieldNumber = 10;

    public string Extra { get; set => field = Given(value); } = "";
    public DataRoomInfor? Room { get; set; }
    public int Type { get; set; }
    public int ResultCode { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

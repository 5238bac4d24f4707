namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The match is over.</summary>
public sealed class ANNOUCERoomFinish : RoomMessage<ANNOUCERoomFinish>
{
    public const int ExtraFieldNumber = 1, RoomFieldNumber = 2, ResultCodeFieldNumber = 3, RoomIdFieldNumber = 10;

    public string Extra { get; set => field = Given(value); } = "";
    public DataRoomInfor? Room { get; set; }
    public int ResultCode { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

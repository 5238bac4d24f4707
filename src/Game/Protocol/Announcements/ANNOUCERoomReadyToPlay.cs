namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>All are ready.</summary>
public sealed class ANNOUCERoomReadyToPlay : RoomMessage<ANNOUCERoomReadyToPlay>
{
    public const int ExtraFieldNumber = 1, RoomFieldNumber = 2, ResultCodeFieldNumber = 3, TimeServerFieldNumber = 4,
        RoomIdFieldNumber = 10;

    public string Extra { get; set => field = Given(value); } = "";
    public DataRoomInfor? Room { get; set; }
    public int ResultCode { get; set; }
    public long TimeServer { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

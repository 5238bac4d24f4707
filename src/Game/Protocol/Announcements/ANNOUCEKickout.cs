namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>A player was sent out.</summary>
public sealed class ANNOUCEKickout : RoomMessage<ANNOUCEKickout>
{
    public const int ResultCodeFieldNumber = 1, ExtraFieldNumber = 2, RoomIdFieldNumber = 10;

    public int ResultCode { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
    public string RoomId { get; set => field = Given(value); } = "";
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Something keeps the room from playing.</summary>
public sealed class ANNOUCERoomErrorToPlay : RoomMessage<ANNOUCERoomErrorToPlay>
{
    public const int ExtraFieldNumber = 1, ResultCodeFieldNumber = 2, RoomIdFieldNumber = 10;

    public string Extra { get; set => field = Given(value); } = "";
    public int ResultCode { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Whether the player counts as ready.</summary>
public sealed class RESPONSEPlayerReadySyncToPlay : RoomMessage<RESPONSEPlayerReadySyncToPlay>
{
    public const int ResultCodeFieldNumber = 1, ExtraFieldNumber = 2;

    public int ResultCode { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
}

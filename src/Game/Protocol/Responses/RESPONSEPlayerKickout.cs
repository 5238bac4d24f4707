namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Whether the player was sent out.</summary>
public sealed class RESPONSEPlayerKickout : RoomMessage<RESPONSEPlayerKickout>
{
    public const int ResultCodeFieldNumber = 1, ExtraFieldNumber = 2;

    public int ResultCode { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
}

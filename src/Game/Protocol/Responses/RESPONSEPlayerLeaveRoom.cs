namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Whether the room was left.</summary>
public sealed class RESPONSEPlayerLeaveRoom : RoomMessage<RESPONSEPlayerLeaveRoom>
{
    public const int ResultCodeFieldNumber = 1, ExtraFieldNumber = 2;

    public int ResultCode { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
}

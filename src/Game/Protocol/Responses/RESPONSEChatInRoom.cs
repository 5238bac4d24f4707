namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Whether the line was passed on.</summary>
public sealed class RESPONSEChatInRoom : RoomMessage<RESPONSEChatInRoom>
{
    public const int ResultCodeFieldNumber = 1, ExtraFieldNumber = 2;

    public int ResultCode { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
}

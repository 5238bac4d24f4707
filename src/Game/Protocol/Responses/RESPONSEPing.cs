namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The clock of the server. Its number is 4, as in the other answers.</summary>
public sealed class RESPONSEPing : RoomMessage<RESPONSEPing>
{
    public const int TimeServerFieldNumber = 4;

    public long TimeServer { get; set; }
}

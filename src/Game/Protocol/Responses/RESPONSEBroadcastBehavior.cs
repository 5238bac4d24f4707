namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Received.</summary>
public sealed class RESPONSEBroadcastBehavior : RoomMessage<RESPONSEBroadcastBehavior>;

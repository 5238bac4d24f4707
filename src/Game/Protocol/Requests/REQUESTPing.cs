namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Asks for a sign of life.</summary>
public sealed class REQUESTPing : RoomMessage<REQUESTPing>;

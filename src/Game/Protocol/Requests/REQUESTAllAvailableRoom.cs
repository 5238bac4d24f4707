namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Asks for all open rooms.</summary>
public sealed class REQUESTAllAvailableRoom : RoomMessage<REQUESTAllAvailableRoom>;

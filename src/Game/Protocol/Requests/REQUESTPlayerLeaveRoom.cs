namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Leaves the room.</summary>
public sealed class REQUESTPlayerLeaveRoom : RoomMessage<REQUESTPlayerLeaveRoom>;

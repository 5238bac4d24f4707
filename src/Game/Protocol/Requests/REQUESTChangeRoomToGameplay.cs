namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Starts the match of the room.</summary>
public sealed class REQUESTChangeRoomToGameplay : RoomMessage<REQUESTChangeRoomToGameplay>;

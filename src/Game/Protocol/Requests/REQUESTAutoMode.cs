namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Lets a room start by itself, or no longer; it has no answer.</summary>
public sealed class REQUESTAutoMode : RoomMessage<REQUESTAutoMode>
{
    public const int RoomIdFieldNumber = 1, AutoFieldNumber = 2;

    public string RoomId { get; set => field = Given(value); } = "";
    public bool Auto { get; set; }
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Joins a room.</summary>
public sealed class REQUESTPlayerJoinRoom : RoomMessage<REQUESTPlayerJoinRoom>
{
    public const int IsFastModeFieldNumber = 1;

    public bool IsFastMode { get; set; }
}

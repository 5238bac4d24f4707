namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Tells that the player is ready, and how many notes there are.</summary>
public sealed class REQUESTPlayerReadySyncToPlay : RoomMessage<REQUESTPlayerReadySyncToPlay>
{
    public const int TotalNodeFieldNumber = 1;

    public int TotalNode { get; set; }
}

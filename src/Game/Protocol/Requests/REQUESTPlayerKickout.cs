namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Sends a player out of the room.</summary>
public sealed class REQUESTPlayerKickout : RoomMessage<REQUESTPlayerKickout>
{
    public const int PlayerKickSidFieldNumber = 1;

    public string PlayerKickSid { get; set => field = Given(value); } = "";
}

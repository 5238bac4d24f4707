namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Who the player is on this connection.</summary>
public sealed class RESPONSELogin : RoomMessage<RESPONSELogin>
{
    public const int SidFieldNumber = 1, UserIdFieldNumber = 2, UserNameFieldNumber = 3;

    public string Sid { get; set => field = Given(value); } = "";
    public string UserId { get; set => field = Given(value); } = "";
    public string UserName { get; set => field = Given(value); } = "";
}

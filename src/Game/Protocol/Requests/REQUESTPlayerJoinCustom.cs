namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Joins a room by its number.</summary>
public sealed class REQUESTPlayerJoinCustom : RoomMessage<REQUESTPlayerJoinCustom>
{
    public const int UniqueIdFieldNumber = 1, PasswordFieldNumber = 2;

    public int UniqueId { get; set; }
    public string Password { get; set => field = Given(value); } = "";
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Opens a room with a name and a password.</summary>
public sealed class REQUESTPlayerCreateRoom : RoomMessage<REQUESTPlayerCreateRoom>
{
    public const int RoomNameFieldNumber = 1, PasswordFieldNumber = 2;

    public string RoomName { get; set => field = Given(value); } = "";
    public string Password { get; set => field = Given(value); } = "";
}

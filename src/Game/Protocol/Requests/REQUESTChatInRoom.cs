namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Says something to the room.</summary>
public sealed class REQUESTChatInRoom : RoomMessage<REQUESTChatInRoom>
{
    public const int ContentFieldNumber = 1;

    public string Content { get; set => field = Given(value); } = "";
}

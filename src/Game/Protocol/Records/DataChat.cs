using Google.Protobuf.Reflection;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>A line of chat.</summary>
public sealed class DataChat : RoomMessage<DataChat>
{
    public const int TypeChatFieldNumber = 1, ContentFieldNumber = 2;

    public ChatType TypeChat { get; set; }
    public string Content { get; set => field = Given(value); } = "";

    public enum ChatType
    {
        [OriginalName("CHAT_STRING")] ChatString,
        [OriginalName("CHAT_EMOTION")] ChatEmotion,
    }
}

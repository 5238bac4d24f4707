namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Someone said something.</summary>
public sealed class ANNOUCERoomChat : RoomMessage<ANNOUCERoomChat>
{
    public const int ResultCodeFieldNumber = 1, UserChatSidFieldNumber = 2, ContentFieldNumber = 3, RoomIdFieldNumber = 10,
        SidFieldNumber = 11, UserIdFieldNumber = 12, UserNameFieldNumber = 13;

    public int ResultCode { get; set; }
    public string UserChatSid { get; set => field = Given(value); } = "";
    public string Content { get; set => field = Given(value); } = "";
    public string RoomId { get; set => field = Given(value); } = "";
    public string Sid { get; set => field = Given(value); } = "";
    public string UserId { get; set => field = Given(value); } = "";
    public string UserName { get; set => field = Given(value); } = "";
}

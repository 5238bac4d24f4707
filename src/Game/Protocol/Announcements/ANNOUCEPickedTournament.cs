namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The tournament that was picked, and its room.</summary>
public sealed class ANNOUCEPickedTournament : RoomMessage<ANNOUCEPickedTournament>
{
    public const int ExtraFieldNumber = 1, RoomFieldNumber = 2, TypeFieldNumber = 3, ResultCodeFieldNumber = 4,
        RoomIdFieldNumber = 10;

    public string Extra { get; set => field = Given(value); } = "";
    public DataRoomInfor? Room { get; set; }
    public int Type { get; set; }
    public int ResultCode { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

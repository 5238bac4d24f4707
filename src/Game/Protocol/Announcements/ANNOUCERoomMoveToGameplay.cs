namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The match begins, with this song.</summary>
public sealed class ANNOUCERoomMoveToGameplay : RoomMessage<ANNOUCERoomMoveToGameplay>
{
    public const int ExtraFieldNumber = 1, SongDataFieldNumber = 2, RoomIdFieldNumber = 10;

    public string Extra { get; set => field = Given(value); } = "";
    public DataSongInfor? SongData { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
}

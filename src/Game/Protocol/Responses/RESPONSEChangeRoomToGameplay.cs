namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Whether the match starts, and its song.</summary>
public sealed class RESPONSEChangeRoomToGameplay : RoomMessage<RESPONSEChangeRoomToGameplay>
{
    public const int ResultCodeFieldNumber = 1, ExtraFieldNumber = 2, SongDataFieldNumber = 3;

    public int ResultCode { get; set; }
    public string Extra { get; set => field = Given(value); } = "";
    public DataSongInfor? SongData { get; set; }
}

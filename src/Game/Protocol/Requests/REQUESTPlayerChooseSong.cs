namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Chooses the song of the room; it has no answer.</summary>
public sealed class REQUESTPlayerChooseSong : RoomMessage<REQUESTPlayerChooseSong>
{
    public const int SongDataFieldNumber = 1;

    public DataSongInfor? SongData { get; set; }
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The song of the tournament.</summary>
public sealed class RESPONSEPlayerJoinTournament : RoomMessage<RESPONSEPlayerJoinTournament>
{
    public const int SongFieldNumber = 1;

    public DataSongInfor? Song { get; set; }
}

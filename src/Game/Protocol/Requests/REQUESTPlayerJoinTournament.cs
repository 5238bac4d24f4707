namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Joins a tournament.</summary>
public sealed class REQUESTPlayerJoinTournament : RoomMessage<REQUESTPlayerJoinTournament>
{
    public const int IsFastModeFieldNumber = 1;

    public bool IsFastMode { get; set; }
}

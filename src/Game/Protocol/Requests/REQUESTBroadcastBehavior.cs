namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Tells the room what the player has reached.</summary>
public sealed class REQUESTBroadcastBehavior : RoomMessage<REQUESTBroadcastBehavior>
{
    public const int SyncDataFieldNumber = 1;

    public DataSyncContent? SyncData { get; set; }
}

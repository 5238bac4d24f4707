using Google.Protobuf.Collections;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>What each player has reached.</summary>
public sealed class ANNOUCESyncBehaviorToRoom : RoomMessage<ANNOUCESyncBehaviorToRoom>
{
    public const int ResultCodeFieldNumber = 1, TimeServerFieldNumber = 2, NewSyncDataFieldNumber = 3, RoomIdFieldNumber = 10;

    public int ResultCode { get; set; }
    public long TimeServer { get; set; }
    public RepeatedField<DataPlayerInfor> NewSyncData { get; } = [];
    public string RoomId { get; set => field = Given(value); } = "";
}

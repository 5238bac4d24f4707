using Google.Protobuf.Collections;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>What a player has reached in a match so far.</summary>
public sealed class DataSyncContent : RoomMessage<DataSyncContent>
{
    public const int TimeFieldNumber = 1, DataFieldNumber = 2, GameStatusFieldNumber = 3, PerfectFieldNumber = 4,
        GoodFieldNumber = 5, BadFieldNumber = 6, ScoreFieldNumber = 7, ComboFieldNumber = 8, StreakFieldNumber = 9,
        StarFieldNumber = 10, NotesFieldNumber = 11, StatusFieldNumber = 12;

    public int Time { get; set; }
    public int Data { get; set; }
    public int GameStatus { get; set; }
    public int Perfect { get; set; }
    public int Good { get; set; }
    public int Bad { get; set; }
    public int Score { get; set; }
    public int Combo { get; set; }
    public int Streak { get; set; }
    public int Star { get; set; }
    public MapField<string, int> Notes { get; } = [];
    public int Status { get; set; }
}

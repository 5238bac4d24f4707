using Google.Protobuf.Collections;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>A player as the room sees one.</summary>
public sealed class DataPlayerInfor : RoomMessage<DataPlayerInfor>
{
    public const int SidFieldNumber = 1, UserIdFieldNumber = 2, UserNameFieldNumber = 3, LevelFieldNumber = 4,
        CrownFieldNumber = 5, CoffExpFieldNumber = 6, TokenFieldNumber = 7, IsVipFieldNumber = 8, ListSongFieldNumber = 9,
        VersionClientFieldNumber = 10, PerfectFieldNumber = 11, GoodFieldNumber = 12, BadFieldNumber = 13,
        ScoreFieldNumber = 14, VersionFieldNumber = 15, GameStatusFieldNumber = 16, NeedSyncFieldNumber = 17,
        LastUpdateFieldNumber = 18, RoomIdFieldNumber = 19, StarFieldNumber = 20, ExpFieldNumber = 21, IdFieldNumber = 22,
        NameFieldNumber = 23, IsReadyFieldNumber = 24, WinFieldNumber = 25, LoseFieldNumber = 26, EloFieldNumber = 27,
        CountryFieldNumber = 28;

    public string Sid { get; set => field = Given(value); } = "";
    public string UserId { get; set => field = Given(value); } = "";
    public string UserName { get; set => field = Given(value); } = "";
    public int Level { get; set; }
    public int Crown { get; set; }
    public float CoffExp { get; set; }
    public string Token { get; set => field = Given(value); } = "";
    public bool IsVip { get; set; }
    public RepeatedField<int> ListSong { get; } = [];
    public int VersionClient { get; set; }
    public int Perfect { get; set; }
    public int Good { get; set; }
    public int Bad { get; set; }
    public int Score { get; set; }
    public int Version { get; set; }
    public int GameStatus { get; set; }
    public bool NeedSync { get; set; }
    public long LastUpdate { get; set; }
    public string RoomId { get; set => field = Given(value); } = "";
    public int Star { get; set; }
    public int Exp { get; set; }
    public string Id { get; set => field = Given(value); } = "";
    public string Name { get; set => field = Given(value); } = "";
    public bool IsReady { get; set; }
    public int Win { get; set; }
    public int Lose { get; set; }
    public int Elo { get; set; }
    public string Country { get; set => field = Given(value); } = "";
}

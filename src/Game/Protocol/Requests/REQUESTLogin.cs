namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Logs in with the figures of the player's profile.</summary>
public sealed class REQUESTLogin : RoomMessage<REQUESTLogin>
{
    public const int UserIdFieldNumber = 1, UserNameFieldNumber = 2, LevelFieldNumber = 3, CrownFieldNumber = 4,
        WinFieldNumber = 5, LoseFieldNumber = 6, IsVipFieldNumber = 7, EloFieldNumber = 8, CountryFieldNumber = 9;

    public string UserId { get; set => field = Given(value); } = "";
    public string UserName { get; set => field = Given(value); } = "";
    public int Level { get; set; }
    public int Crown { get; set; }
    public int Win { get; set; }
    public int Lose { get; set; }
    public int IsVip { get; set; }
    public int Elo { get; set; }
    public string Country { get; set => field = Given(value); } = "";
}

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>A song and how it is played.</summary>
public sealed class DataSongInfor : RoomMessage<DataSongInfor>
{
    public const int SongIdFieldNumber = 1, SongNameFieldNumber = 2, AuthorFieldNumber = 3, IsLocalFieldNumber = 4,
        MidFileFieldNumber = 5, Mp3FileFieldNumber = 6, IsCryptoFieldNumber = 7, SpeedBeginFieldNumber = 8,
        SpeedIncreaseAfterOneLoopFieldNumber = 9, SongTrackClipFieldNumber = 10, SongTrackSpeedFieldNumber = 11,
        BeginDistanceBySecondFieldNumber = 12, ActionPhaseFieldNumber = 13, IsChangePitchFieldNumber = 14;

    public string SongId { get; set => field = Given(value); } = "";
    public string SongName { get; set => field = Given(value); } = "";
    public string Author { get; set => field = Given(value); } = "";
    public int IsLocal { get; set; }
    public string MidFile { get; set => field = Given(value); } = "";
    public string Mp3File { get; set => field = Given(value); } = "";
    public int IsCrypto { get; set; }
    public float SpeedBegin { get; set; }
    public float SpeedIncreaseAfterOneLoop { get; set; }
    public string SongTrackClip { get; set => field = Given(value); } = "";
    public string SongTrackSpeed { get; set => field = Given(value); } = "";
    public string BeginDistanceBySecond { get; set => field = Given(value); } = "";
    public string ActionPhase { get; set => field = Given(value); } = "";
    public int IsChangePitch { get; set; }
}

using Google.Protobuf.Collections;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>A room, its players and its song.</summary>
public sealed class DataRoomInfor : RoomMessage<DataRoomInfor>
{
    public const int RoomIdFieldNumber = 1, StatusFieldNumber = 2, OwnerRoomIdFieldNumber = 3, ListPlayerViewFieldNumber = 4,
        TimeAutoStartFieldNumber = 5, SongDataFieldNumber = 6, SongThemeFieldNumber = 7, SongTypeFieldNumber = 8,
        SongSpeedFieldNumber = 9, ListAvaibleSongFieldNumber = 10, RoomNameFieldNumber = 11, LastUpdateFieldNumber = 12,
        OwnerIdFieldNumber = 13, MaxFieldNumber = 14, CountFieldNumber = 15, RoomTypeFieldNumber = 16,
        NumMemReadyFieldNumber = 17, UniqueIdFieldNumber = 18, AutoModeFieldNumber = 19, PasswordFieldNumber = 20;

    public string RoomId { get; set => field = Given(value); } = "";
    public int Status { get; set; }
    public string OwnerRoomId { get; set => field = Given(value); } = "";
    public RepeatedField<DataPlayerInfor> ListPlayerView { get; } = [];
    public int TimeAutoStart { get; set; }
    public DataSongInfor? SongData { get; set; }
    public int SongTheme { get; set; }
    public int SongType { get; set; }
    public int SongSpeed { get; set; }
    public RepeatedField<int> ListAvaibleSong { get; } = [];
    public string RoomName { get; set => field = Given(value); } = "";
    public long LastUpdate { get; set; }
    public string OwnerId { get; set => field = Given(value); } = "";
    public int Max { get; set; }
    public int Count { get; set; }
    public int RoomType { get; set; }
    public int NumMemReady { get; set; }
    public int UniqueId { get; set; }
    public bool AutoMode { get; set; }
    public string Password { get; set => field = Given(value); } = "";
}

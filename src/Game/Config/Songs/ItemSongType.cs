namespace Game.Config;

/// <summary>The kind of cell that a song list shows for an item.</summary>
public enum ItemSongType
{
    SONG = 0,
    CROSS = 2,
    TAPJOY = 3,
    CHARTLBL = 4,
    LEADERBOARD = 5,
    BTN_ONLINE = 6,
    GIFT = 7,
    SONGPACK = 8,
    SONGPACKITEM = 9,
    SONG_TRIAL = 10,
    TAPJOYLIMITED = 11,
    LOCAL_SONG_PACK = 12,
    LOCAL_SONG = 13,
    DISCOVERY_MORE = 14,
    TOURNAMENT = 15,
    EmptyOffsetHeader = 16,
    CrossPromo = 17,
    SongCardBanner = 18,
}

namespace Game.Ui.Songs;

/// <summary>What a row of the discovery screen shows; the layout names it by its number.</summary>
public enum E_DISCOVERY
{
    NONE = 0,
    RECENTLY_PLAY = 1,
    POPULAR_SONG = 2,
    ARTIST = 3,
    GENRE = 4,
    ALBUM = 5,
    FAVORITE = 6,
    PROMOTION = 7,
    BATTLE_SONGS = 8,
    CROWNS = 9,
    SONG_SHARD = 10,
    MY_PLAYLISTS = 11,
    KID_RECENTLY = 12,
    KID_FAVORITE = 13,
    KID_FUN = 14,
    KID_NURSERY = 15,
    KID_WORLD = 16,
    KID_INSTRUMENTAL = 17,
    KID_ROAD = 18,
    KID_PARTY = 19,
    KID_PLAYGROUND = 20,
    KID_POP = 21,
    PLAYLIST_FOR_YOU = 22,
}

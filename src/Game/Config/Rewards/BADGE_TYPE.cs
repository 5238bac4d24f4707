namespace Game.Config;

/// <summary>What badges are earned for.</summary>
public enum BADGE_TYPE
{
    NONE = 0,
    SONG_TREKKER = 1,
    BEAT_MASTER = 2,
    SYNC_STAR = 3,
    NEVER_GIVE_UP = 4,
    REVIVE_HERO = 5,
    MAX = 6,
}

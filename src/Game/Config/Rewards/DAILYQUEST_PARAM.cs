namespace Game.Config;

/// <summary>What a task of the daily quest looks at.</summary>
public enum DAILYQUEST_PARAM
{
    PLAY_STAR = 0,
    FINISH_SONG = 1,
    COMBO = 2,
    SONG_RATE = 3,
    HEADPHONE = 4,
    HIT_PERFECT = 5,
    SCORE = 6,
    STAR_SONG = 7,
    BATTLE_WIN = 8,
    PLAY_SONG_DIFFERENT = 9,
    PLAY_SONG_STAR = 10,
}

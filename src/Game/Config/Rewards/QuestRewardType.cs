namespace Game.Config;

/// <summary>What a mission, a word hunt or a tournament can give.</summary>
public enum QuestRewardType
{
    INVALID = 0,
    SONG_SHARD = 1,
    MULTIPLIER = 2,
    CHECKPOINT = 3,
    SHIELD = 4,
    INF_MULTIPLIER = 5,
    INF_CHECKPOINT = 6,
    INF_SHIELD = 7,
    SONGS = 9,
}

namespace Game.Profile;

/// <summary>How a song came to be unlocked; stored as its number.</summary>
public enum UNLOCK_METHOD
{
    NORMAL = 0,
    WORD_HUNT = 1,
    MISSION = 2,
    INTERSTITIAL_ADS_REWARD_SONG4 = 3,
    ACTION_REWARD_SONG = 4,
    INTERSTITIAL_ADS_REWARD_SONG3 = 5,
    REWARD_AD = 6,
}

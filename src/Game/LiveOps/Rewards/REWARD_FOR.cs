namespace Game.LiveOps;

/// <summary>What the player gets a free song for.</summary>
public enum REWARD_FOR
{
    WORD_HUNT = 0,
    MISSION = 1,
    INTERSTITIAL_ADS_REWARD_SONG4 = 2,
}

using Game.Config;

namespace Game.LiveOps;

/// <summary>Which reward lets the player choose a song, and where it was taken.</summary>
public class RewardSongPopupData
{
    public List<QuestReward> rewards = [];
    public REWARD_FOR reward_for;
    public string from = "";
}

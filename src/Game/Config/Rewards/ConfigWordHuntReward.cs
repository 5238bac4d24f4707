namespace Game.Config;

/// <summary>The rewards of the word hunt, several a day.</summary>
public class ConfigWordHuntReward() : GConfigDataTable<ConfigWordHuntRewardModel>("ConfigWorldHuntReward")
{
    public List<ConfigWordHuntRewardModel> GetRewardsByDay(int day) => records.FindAll(row => row.day == day);
}

namespace Game.Config;

/// <summary>What starting at a checkpoint costs through the day.</summary>
public class AbTestCheckPointModel
{
    public List<int> DiamondForStartCheckPoint = [5, 20, 50];
    public List<string> CheckPointQueuePerDay = ["rewarded", "rewarded", "diamond", "diamond"];
}

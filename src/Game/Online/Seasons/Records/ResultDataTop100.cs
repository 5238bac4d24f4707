namespace Game.Online;

/// <summary>The best players of the season, the first one first.</summary>
public class ResultDataTop100 : ResultData
{
    public List<UserRankingModel>? data;
}

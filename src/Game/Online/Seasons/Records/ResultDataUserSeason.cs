namespace Game.Online;

/// <summary>How a season ended for the player.</summary>
public class ResultDataUserSeason : ResultData
{
    public int final_rank;

    /// <summary>The season that was asked for.</summary>
    public int season;

    public int current_season;

    /// <summary>What the player has won.</summary>
    public SeasonReward? data;
}

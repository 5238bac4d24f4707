namespace Game.Online;

/// <summary>Where the player stands in the season.</summary>
public class ResultDataIndexMe : ResultData
{
    public int rank_me;
    public int battle_points;
}

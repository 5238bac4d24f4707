namespace Game.Config;

/// <summary>From how many stars on the rating test asks.</summary>
public class AB_Rating : ABModelData
{
    public int minStar;
}

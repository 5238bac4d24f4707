namespace Game.Online;

/// <summary>The season that points were added to.</summary>
public class ResultDataScore : ResultData
{
    public int season;
}

namespace Game.Online;

/// <summary>The season that runs.</summary>
public class ResultDataSession : ResultData
{
    public SeasonRanking? data;

    /// <summary>Milliseconds until it ends.</summary>
    public int time_left;
}

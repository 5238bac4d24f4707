namespace Game.Social;

/// <summary>A row of a ranking over all songs.</summary>
public abstract class DataRanking;

namespace Game.Social;

/// <summary>A row of one song's ranking.</summary>
public abstract class SongDataRanking;

namespace Game.Results;

/// <summary>An engine that counts hits by names of its own. The result is opened with it.</summary>
public interface ICountHits
{
    /// <summary>Perfect, great, good and missed, in this order.</summary>
    int[] Hits { get; }
}

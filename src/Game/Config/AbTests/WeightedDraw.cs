namespace Game.Config;

/// <summary>Draws one of several options by their weights.</summary>
public static class WeightedDraw
{
    /// <summary>An option of this weight wins every draw.</summary>
    public const int Always = 101;

    public static int Index(IReadOnlyList<int> weights, Random random)
    {
        var total = weights.Sum();
        return Index(weights, total > 0 ? random.Next(total) : 0);
    }

    /// <summary>The last option that begins at or below the drawn number.</summary>
    public static int Index(IReadOnlyList<int> weights, int drawn)
    {
        var (start, result) = (0, 0);
        for (var i = 0; i < weights.Count; i++)
        {
            if (weights[i] == Always) return i;
            if (start <= drawn) result = i;
            start += weights[i];
        }
        return result;
    }
}

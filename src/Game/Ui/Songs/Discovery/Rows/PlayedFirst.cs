namespace Game.Ui.Songs;

/// <summary>The order of albums, artists and genres: those begun, the most played first, then the new ones, then those played through.</summary>
internal static class PlayedFirst
{
    /// <param name="all">In their configured order.</param>
    /// <param name="played">How often each was played, the most first; null for one that is gone.</param>
    /// <param name="length">How many songs play it through.</param>
    public static List<T> Order<T>(IEnumerable<T> all, IEnumerable<(T? Group, int Count)> played, Func<T, int> length) where T : class
    {
        var unplayed = all.ToList();
        List<T> begun = [], finished = [];
        foreach (var (group, count) in played)
        {
            if (group == null || !unplayed.Remove(group)) continue;
            (count < length(group) ? begun : finished).Add(group);
        }
        return [.. begun, .. unplayed, .. finished];
    }
}

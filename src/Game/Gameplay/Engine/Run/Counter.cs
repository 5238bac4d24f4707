namespace Game.Gameplay.Engine;

/// <summary>What the present run has counted, by the names that the screens use.</summary>
public static class Counter
{
    public const string KeyScore = "Score";
    public const string KeyHeart = "Heart";
    public const string KeyBonus = "Bonus";
    public const string KeyStar = "Star";
    public const string KeyCrown = "Crown";

    /// <summary>Gives the points of a saga, where one runs.</summary>
    public static Func<int>? getSagaPointFunc;

    private static int sagaPoint;

    public static int touches { get => Run.Touches; set => Run.Touches = value; }
    public static int pefect { get => Run.Perfect; set => Run.Perfect = value; }
    public static int great { get => Run.Great; set => Run.Great = value; }
    public static int good { get => Run.Good; set => Run.Good = value; }
    public static int bad { get => Run.Bad; set => Run.Bad = value; }
    public static int tile_hit { get => Run.TilesHit; set => Run.TilesHit = value; }
    public static int perfect_streak { get => Run.LongestPerfectStreak; set => Run.LongestPerfectStreak = value; }
    public static int current_perfect_streak { get => Run.PerfectStreak; set => Run.PerfectStreak = value; }
    public static float time_played { get => Run.SecondsPlayed; set => Run.SecondsPlayed = value; }
    public static int continue_count { get => Run.Revives; set => Run.Revives = value; }
    public static int cache_ads_continue { get => Run.RevivesByVideo; set => Run.RevivesByVideo = value; }
    public static int coin_collected { get => Run.Coins; set => Run.Coins = value; }
    public static int diamond_collected { get => Run.Diamonds; set => Run.Diamonds = value; }
    public static int score { get => Run.Score; set => Run.Score = value; }
    public static int star { get => Run.Stars; set => Run.Stars = value; }
    public static int bonusTileHit { get => Run.BonusTiles; set => Run.BonusTiles = value; }
    public static int tilesOverlap { get => Run.OverlappingTiles; set => Run.OverlappingTiles = value; }
    public static int totalTiles { get => Run.TotalTiles; set => Run.TotalTiles = value; }
    public static int miss { get => Run.Misses; set => Run.Misses = value; }
    public static Dictionary<string, int> countData => Run.Named;
    public static List<int> listScore => Run.Scores;

    public static int sagaCurrentPoint => sagaPoint = getSagaPointFunc?.Invoke() ?? sagaPoint;

    private static SongRun Run => SongRun.Current;

    /// <summary>Begins to count anew, for the same song.</summary>
    public static void Clear() => SongRun.Begin(Run.Song, Run.Mode);

    public static int GetQuantity(string key) => key == KeyScore ? score : countData.GetValueOrDefault(key);

    /// <returns>The key's new total.</returns>
    public static int Count(string key, int value)
    {
        if (key == KeyScore) listScore.Add(value);
        return countData[key] = countData.GetValueOrDefault(key) + value;
    }

    public static void Remove(string key)
    {
        countData.Remove(key);
        if (key == KeyScore) listScore.Clear();
    }

    /// <summary>Sets the score; it does not add.</summary>
    public static void AddScore(int value) => score = value;

    public static int GetHideScore() => score;

    /// <summary>Stars by the share of perfect hits.</summary>
    public static int CaculateStar()
    {
        var tiles = totalTiles - tilesOverlap;
        if (tiles <= 0) return tiles == 0 && pefect > 0 ? 3 : 0;
        return ((float)pefect / tiles) switch { >= 0.85f => 3, >= 0.5f => 2, >= 0.1f => 1, _ => 0 };
    }

    /// <summary>Which praise is shown with the third star.</summary>
    public static int GetTextStateWhenFinishSong()
    {
        if (continue_count > 0) return Random.Shared.Next(6, 10);
        if (good > 0 || bad > 0) return Random.Shared.Next(2, 6);
        return perfect_streak == current_perfect_streak ? 10 : 1;
    }
}

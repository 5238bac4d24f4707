namespace Game.Gameplay.Scene;

/// <summary>What the running game has counted. It stays until the next song is chosen, so that the results can read it.</summary>
public static class Counter
{
    public const string KeyScore = "Score";
    public const string KeyHeart = "Heart";
    public const string KeyBonus = "Bonus";
    public const string KeyStar = "Star";
    public const string KeyCrown = "Crown";

    /// <summary>Fingers on the screen, added up at every press.</summary>
    public static int touches;
    public static int pefect;
    public static int great;
    /// <summary>Good hits and those that were only cool.</summary>
    public static int good;
    /// <summary>Tiles that a shield played.</summary>
    public static int bad;
    public static int tile_hit;
    /// <summary>The longest run of perfect hits, and the one that still goes on.</summary>
    public static int perfect_streak, current_perfect_streak;
    /// <summary>Seconds.</summary>
    public static float time_played;
    public static int continue_count;
    public static int cache_ads_continue;
    public static int coin_collected;
    public static int diamond_collected;
    public static bool user_not_play_endless;
    public static int score;
    /// <summary>1 to 3 are stars, 4 to 6 crowns.</summary>
    public static int star;
    public static int bonusTileHit;
    public static int tilesOverlap;
    public static int totalTiles;
    public static int miss;

    /// <summary>Gives the points of a saga, where one runs.</summary>
    public static Func<int>? getSagaPointFunc;

    private static int sagaPoint;

    public static readonly Dictionary<string, int> countData = new(10);
    public static readonly List<int> listScore = [];

    public static int sagaCurrentPoint => sagaPoint = getSagaPointFunc?.Invoke() ?? sagaPoint;

    public static void Clear()
    {
        countData.Clear();
        listScore.Clear();
        touches = pefect = great = good = bad = tile_hit = perfect_streak = current_perfect_streak = 0;
        continue_count = cache_ads_continue = coin_collected = diamond_collected = 0;
        score = star = bonusTileHit = tilesOverlap = totalTiles = miss = 0;
        time_played = 0;
        user_not_play_endless = false;
    }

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

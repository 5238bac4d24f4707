namespace Game.Profile;

// The player's level: experience for results, and what each level takes.
public partial class PlayerDataModel
{
    private const int AboveAllRanges = 100;

    // Up to which level a range goes, and what each level in it takes.
    private static readonly (int Bound, int Xp)[] ranges =
    [
        (5, 50), (10, 100), (15, 200), (20, 300), (25, 400), (30, 500), (35, 750), (40, 1000), (45, 1200), (50, 1500),
        (60, 2000), (70, 3000), (80, 4000), (90, 5000), (99, 6000),
    ];

    public int NextLevelXP => GetRequiredXP(GetCurrentLevelRange());

    /// <summary>The end of the range that the level lies in; past the last one the first counts again.</summary>
    public int GetCurrentLevelRange() => ranges.FirstOrDefault(range => range.Bound >= levelNew, ranges[0]).Bound;

    public int GetRequiredXP(int levelRange) =>
        levelRange is <= 0 or >= AboveAllRanges ? 0 : ranges.First(range => range.Bound >= levelRange).Xp;

    public float GetXPProgress() => (float)xp / NextLevelXP;

    /// <summary>
    /// What a result is worth, by its stars and crowns. Playing a song again gives half, and a worse result than the one
    /// stored can give nothing, never less. Ask before the result is stored.
    /// </summary>
    public int CalculateXP(string songId, int star, int crown)
    {
        var now = star + crown;
        if (now == 0) return 0;

        var before = GetPlayerSongData(songId, out var song) ? song.star + song.crown : 0;
        var worth = now <= 3 ? 10 * now : 20 * now - 30;
        var known = before <= 3 ? -5 * before : 15 - 10 * before;
        return Math.Max(0, worth + known);
    }

    /// <summary>Spends the experience on levels.</summary>
    public void CheckForLevelUp()
    {
        if (xp < NextLevelXP) return;

        var before = levelNew;
        while (xp >= NextLevelXP)
        {
            xp -= NextLevelXP;
            levelNew++;
        }
        MessageBus.Annouce(MessageBusType.UserLevelChanged);
        ProfileChanges.TellLevel(before, levelNew);
    }

    /// <summary>
    /// Gives the experience of a result that is about to be stored, and returns it. The level that songs and rewards ask
    /// for follows the one that experience raises.
    /// </summary>
    public int AwardXP(string songId, int star, int crown)
    {
        var gain = CalculateXP(songId, star, crown);
        if (gain == 0) return 0;

        xp += gain;
        CheckForLevelUp();
        Level = Math.Max(Level, levelNew);
        NeedSave();
        return gain;
    }

    /// <summary>Songs that were played before there was experience give none.</summary>
    public void AddSongXP(string idSong, int star, int crown)
    {
    }

    public void MigrateToNewLevelSystem()
    {
        if (GetTotalStar() > 0 && xp == 0 && levelNew == 1)
        {
            foreach (var (id, song) in SongData) AddSongXP(id, song.star, song.crown);
        }
        IsMigrated = true;
    }

    /// <summary>The earlier levels came from a table and grow no more.</summary>
    public List<int> AddExpLevel(int exp, bool needForce, bool addDouble) => [];

    public void ClaimedLevelReward(int levelClaim)
    {
        (level_reward_claimed ??= []).Add(levelClaim);
        NeedSave();
    }
}

namespace Game.Profile;

/// <summary>The player's standing in the ranked battles, as the profile keeps it. Whoever changes it saves the profile.</summary>
public class LocalRankBMData
{
    private const int LongestHistory = 10;

    /// <summary>0 while unranked.</summary>
    public int curRank;

    public int curSeason;
    public int curPoints;
    public int total_battle;
    public int total_win;

    /// <summary>The battle avatar; empty for the player's own picture.</summary>
    public string curAvatarType = "";

    /// <summary>A frame, or a frame and a medal with a comma between them.</summary>
    public string curAvatarFrameType = "";

    /// <summary>The avatars won so far.</summary>
    public List<string>? allAvatar = [];

    /// <summary>The newest season last.</summary>
    public List<RankingMatchHistory> history = [];

    public BattleRankingTrace battleRankingTrace = new();

    public void AddBattlePoint(int point) => curPoints += point;

    public void AddAvatar(string avatar)
    {
        allAvatar ??= [];
        if (!string.IsNullOrEmpty(avatar) && !allAvatar.Contains(avatar)) allAvatar.Add(avatar);
    }

    public void UpdateRank(int newRank)
    {
        curRank = newRank;
        UpdateHistory();
    }

    /// <summary>A new season begins without a rank.</summary>
    public void UpdateSeason(int season)
    {
        if (curSeason < season) curRank = 0;
        curSeason = season;
        UpdateHistory();
    }

    public void UpdateHistory()
    {
        if (curRank == 0) return;
        if (history.Count > 0 && history[^1].season == curSeason) history[^1].rank = curRank;
        else
        {
            history.Add(new RankingMatchHistory { season = curSeason, rank = curRank });
            history.Sort(CompareSeason);
        }
        if (history.Count > LongestHistory) history.RemoveAt(0);
    }

    /// <summary>The season's reward is settled.</summary>
    /// <param name="rank">How the season ended; -1 keeps what is known.</param>
    public void ClaimReward(int season, int rank)
    {
        var entry = history.FindLast(entry => entry.season == season);
        if (entry == null)
        {
            history.Add(entry = new RankingMatchHistory { season = season });
            history.Sort(CompareSeason);
        }
        if (rank != -1) entry.rank = rank;
        entry.claimed = true;
    }

    /// <summary>The player has finished a ranked battle.</summary>
    public void SetPlayed() => battleRankingTrace.isPlayed = true;

    private static int CompareSeason(RankingMatchHistory one, RankingMatchHistory other) => one.season.CompareTo(other.season);
}

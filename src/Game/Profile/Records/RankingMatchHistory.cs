namespace Game.Profile;

/// <summary>How a season of ranked battles ended, and whether its reward was taken.</summary>
public class RankingMatchHistory
{
    public int season;
    public int rank;
    public bool claimed;
}

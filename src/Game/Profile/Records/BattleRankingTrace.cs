namespace Game.Profile;

/// <summary>Whether the player ever finished a ranked battle, and when last, in ticks of local time.</summary>
public class BattleRankingTrace
{
    public bool isPlayed;
    public long lastTimePlayed;
}

using Game.Config;

namespace Game.Online;

/// <summary>How a tournament has ended for the player.</summary>
public sealed class TournamentClaim
{
    /// <summary>-1 where there is nothing to be had.</summary>
    public int rank = -1;

    public QuestReward[] reward = [];
}

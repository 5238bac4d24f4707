using Game.Config;

namespace Game.Online;

/// <summary>What the ranks after those of the row before get, down to <see cref="rank"/>.</summary>
public sealed class TournamentReward
{
    public int rank;
    public QuestReward[] reward = [];
}

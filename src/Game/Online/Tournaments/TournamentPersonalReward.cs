using Game.Config;

namespace Game.Online;

/// <summary>What everybody gets who wins so many stars during a tournament.</summary>
public sealed class TournamentPersonalReward
{
    public int milestone;
    public int totalStar;
    public QuestReward[] reward = [];
}

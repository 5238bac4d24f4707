using Game.Config;

namespace Game.LiveOps;

/// <summary>Rewards that the player has been given together, and what for.</summary>
/// <param name="Second">A line below the heading, such as a rank.</param>
/// <param name="Taken">After the player has seen them.</param>
public sealed record TournamentRewardPopupData(IReadOnlyList<QuestReward> Rewards, Words Heading = default, Words Second = default, Action? Taken = null);

namespace Game.Services;

/// <summary>A place where an ad is offered, and what it earns.</summary>
public sealed record AdPlacement(string PlacementName, string RewardName, int RewardAmount);

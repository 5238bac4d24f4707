namespace Game.Gameplay.Scene;

/// <summary>What the revive offer is opened with.</summary>
/// <param name="callback">True revives the run, false ends it.</param>
/// <param name="numContinue">0 for the run's first offer.</param>
/// <param name="reviveTile">The offer stands as a tile on the lanes; without it, it is a pop-up.</param>
public sealed record ProgressLose(Action<bool> callback, int numContinue, ReviveTile? reviveTile = null, ReviveTile? reviveTileOnlyForVIP = null);

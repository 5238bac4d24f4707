using Stage.Nodes;

namespace Game.Results;

/// <summary>The revive offer as a tile on the lanes.</summary>
public partial class ReviveTile : Component;

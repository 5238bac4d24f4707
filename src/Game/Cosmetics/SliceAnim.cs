using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>A background that changes with the stars of the run.</summary>
public partial class SliceAnim : Component;

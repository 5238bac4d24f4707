using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Loads what the song looks like: its theme and its tiles.</summary>
public partial class CosmeticController : Component;

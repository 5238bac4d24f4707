using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>The tile that starts a song from its saved checkpoint.</summary>
public partial class TileStartCheckPoint : Component;

using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Asks whether the song goes on without end.</summary>
public partial class UIEndLessModePopup : Component;

using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Leads a song that is played to try a theme.</summary>
public partial class TrialThemesCtrl : Component;

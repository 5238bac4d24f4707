namespace Game.LiveOps;

/// <summary>Accepted in party files, and without effect in this game.</summary>
public sealed class MainMenuFeature : BaseFeature;

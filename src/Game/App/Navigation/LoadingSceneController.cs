namespace Game.App;

/// <summary>Leads the loading scene, which lies over all others while something loads.</summary>
public sealed class LoadingSceneController : SSController;

namespace Game.Gameplay.TapDriven;

/// <summary>What the player is told before the song.</summary>
public enum UIState
{
    Initialized,
    Downloading,
    DownloadError,
    ParsingLevelData,
    ParseError,
    TransitioningToGamePlay,
}

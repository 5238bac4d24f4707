namespace Game.Gameplay.Engine;

/// <summary>How a run ended.</summary>
public enum RunOutcome
{
    /// <summary>It goes on, or has yet to start.</summary>
    None,

    /// <summary>The song was played to its end.</summary>
    Completed,

    /// <summary>A loss was not revived.</summary>
    Lost,

    /// <summary>The player left.</summary>
    Quit,
}

namespace Game.Gameplay.Engine;

/// <summary>Where a run stands.</summary>
public enum RunState
{
    /// <summary>The song is on the lanes, or still loading, and waits for its start tile.</summary>
    AwaitingStart,

    /// <summary>The part before a checkpoint rushes by.</summary>
    Rushing,

    Playing,

    /// <summary>After a pause, an interruption or a revive, the next tile goes on with the song.</summary>
    AwaitingTap,

    /// <summary>The player is asked whether to leave.</summary>
    AskedToQuit,

    /// <summary>A fault has stopped the run; a revive can undo it.</summary>
    Lost,

    Ended,
}
